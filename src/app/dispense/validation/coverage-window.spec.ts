/*
 * Checks the window for a contract start that is missing, unreadable, past, today or later.
 */
import { isoDay } from '@app/core/reference/dates';
import { coverageWindow } from './coverage-window';

/**
 * Month 11 is December. In mid-afternoon a contract that starts on this very day does not count as
 * later, so its startsAt stays empty.
 */
const today = new Date(2026, 11, 23, 15);

it.each([
  ['', '2026-12-23', '2028-04-23', ''],
  ['nonsense', '2026-12-23', '2028-04-23', ''],
  ['2020-01-01', '2026-12-23', '2028-04-23', ''],
  ['2026-12-23', '2026-12-23', '2028-04-23', ''],
  ['2027-01-02', '2027-01-02', '2028-05-03', '02/01/2027'],
])('for a contract from "%s": %s to %s', (start, first, last, startsAt) => {
  const { minDate, maxDate, ...rest } = coverageWindow(start, today);
  expect([isoDay(minDate), isoDay(maxDate)]).toEqual([first, last]);
  expect(rest).toEqual({ startsAt });
});
