/*
 * Checks the first and last day on which a stay may begin, for ordinary days, month ends, a leap
 * year and the turn of the year.
 */
import { isoDay } from '@app/core/reference/dates';
import { entryDays } from './entry-days';

// Months count from 0 in Date, so 4 is May. For 31 January 2026 the next month has 28 days: the
// smaller of 31 and 28, less one, gives 27 February. For 1 May the result is day 0 of June, which
// Date turns into 31 May.
it.each([
  [new Date(2026, 4, 15), '2026-05-15', '2026-06-14'],
  [new Date(2026, 4, 1), '2026-05-01', '2026-05-31'],
  [new Date(2026, 0, 31), '2026-01-31', '2026-02-27'],
  [new Date(2028, 0, 31), '2028-01-31', '2028-02-28'],
  [new Date(2026, 11, 31), '2026-12-31', '2027-01-30'],
])('on %s a stay may begin from %s to %s', (today, first, last) => {
  const { minDate, maxDate } = entryDays(today);
  expect([isoDay(minDate), isoDay(maxDate)]).toEqual([first, last]);
});
