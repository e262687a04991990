import { readUserRights } from './user-rights';

it.each([
  [null, false, false],
  [{ portabilite: 'O' }, false, true],
  [{ portabilite: 'O' }, true, false],
])('reads %o (expatriate edition: %s) as portability: %s', (answer, isBenefits, expected) => {
  expect(readUserRights(answer, isBenefits).isPortability).toBe(expected);
});
