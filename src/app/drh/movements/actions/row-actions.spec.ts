import type { MovementListKind } from '../lists/movement-lists';
import { type EmployeeFlags, rowActions } from './row-actions';

const all: EmployeeFlags = {
  adh: true,
  askForSurvalidation: true,
  askForMembershipRequestReminder: true,
  onGoingAdh: true,
  askForRadiation: true,
};

it.each<[MovementListKind, EmployeeFlags, string]>([
  ['adhesions', all, 'see validate invalidate remind cancel'],
  ['adhesions', {}, 'see'],
  ['adhesionsFinalisees', all, 'see modify terminate'],
  ['adhesionsFinalisees', {}, 'see modify'],
  ['Dispenses', all, 'see terminate'],
  ['Modifications', all, 'see'],
  ['Radiations', all, 'see'],
  ['Portabilités', all, 'see'],
  ['Tous', all, 'see modify terminate validate invalidate remind cancel'],
  ['Tous', { adh: true, onGoingAdh: true }, 'see modify terminate remind cancel'],
])('offers in %s, with %j: %s', (list, flags, actions) => {
  const offered = rowActions(list, flags).map(({ id }) => id);
  expect(offered.join(' ')).toBe(actions);
});
