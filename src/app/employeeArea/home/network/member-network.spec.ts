/*
 * Checks that a network counts as started from the very moment of its start date, and at once when
 * the partner or the date is missing.
 */
import { hasStarted } from './member-network';

const start = new Date(2027, 0, 1);

it.each([
  ['1', start, new Date(2026, 11, 31, 23, 59), false],
  ['1', start, start, true],
  ['1', false, new Date(2026, 0, 1), true],
  ['', start, new Date(2026, 0, 1), true],
] as const)('network %j, start %s, on %s: %s', (partnerId, dateDebutContrat, today, expected) => {
  expect(hasStarted({ partnerId, dateDebutContrat }, today)).toBe(expected);
});
