/*
 * Checks which entries a row's menu offers, by list and flags, comparing the ids as one string so
 * that their order counts too.
 */
import type { MovementListKind } from '../lists/movement-lists';
import { type MovementFlags, rowActions } from './row-actions';

/**
 * Every flag is set, so what is absent from a result is left out by the list itself.
 */
const all: MovementFlags = {
  numSS: 2890259350112,
  adh: true,
  askForSurvalidation: true,
  askForMembershipRequestReminder: true,
  onGoingAdh: true,
  askForRadiation: true,
};

// In `Tous` the reminder follows `onGoingAdh`, in `adhesions` its own flag.
it.each<[MovementListKind, MovementFlags, string]>([
  ['adhesions', all, 'see validate invalidate remind cancel'],
  ['adhesions', { numSS: '1' }, 'see'],
  ['adhesionsFinalisees', all, 'see modify terminate'],
  ['adhesionsFinalisees', { numSS: '1' }, 'see modify'],
  ['Dispenses', all, 'see terminate'],
  ['Modifications', all, 'see'],
  ['Radiations', all, 'see'],
  ['Portabilités', all, 'see'],
  ['Tous', all, 'see modify terminate validate invalidate remind cancel'],
  ['Tous', { numSS: '1', adh: true, onGoingAdh: true }, 'see modify terminate remind cancel'],
  ['Tous', { ...all, numSS: '' }, 'validate invalidate remind cancel'],
])('offers in %s, with %j: %s', (list, flags, actions) => {
  const offered = rowActions(list, flags).map(({ id }) => id);
  expect(offered.join(' ')).toBe(actions);
});
