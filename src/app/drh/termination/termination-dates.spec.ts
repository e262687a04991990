/*
 * Checks the days offered for each motif against a given today, at the month and year ends where
 * the result changes.
 */
import { getZephDate } from '@app/core/reference/dates';
import { terminationDates } from './termination-dates';

it.each([
  ['ANNUAL', '2026-10-31', '', '', '2026-12-31'],
  ['ANNUAL', '2026-11-10', '', '', ''],
  ['ANNUAL', '2026-12-05', '', '', '2027-12-31'],
  ['INFRA_ANNUAL', '2026-01-30', '2026-02-28', '2026-02-28', '2026-02-28'],
  ['INFRA_ANNUAL', '2026-12-15', '2027-01-15', '2027-01-31', ''],
  ['OTHER', '2026-05-31', '2026-06-01', '', ''],
] as const)('%s on %s: from %s to %s, preset %s', (motif, today, min, max, preset) => {
  // A time without a zone is read as local, so the local date getters see the very day written in
  // the row.
  const dates = terminationDates(motif, new Date(`${today}T12:00`));
  expect([dates.min, dates.max, dates.preset].map((day) => getZephDate(day))).toEqual([
    min,
    max,
    preset,
  ]);
  expect(!!dates.isTooLate).toBe(today === '2026-11-10');
});
