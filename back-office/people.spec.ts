/*
 * Checks the number keys against known results, and that the sample accounts match the sample
 * people they sign in as.
 */
import { expect, it } from 'vitest';
import { sampleAccounts } from './accounts.ts';
import { families, invitedPeople } from './people.ts';
import { frenchIban, inseeKey, isIban } from './tools/identifiers.ts';

it('computes keys as everybody else does', () => {
  expect(inseeKey('2690549588157')).toBe('80');
  expect(inseeKey('180122A004057')).toBe(inseeKey('1801219004057'));
  // The bank key: 89 × 30006 + 15 × 1 + 3 × 12345678901 leaves 8 by 97, and 97 − 8 = 89.
  expect(frenchIban('30006', '00001', '12345678901')).toBe('FR7630006000011234567890189');
  expect(isIban('FR7630006000011234567890188')).toBe(false);
});

it('has the people of every sample account', () => {
  const members = families.now.map(({ loginN9 }) => loginN9);
  const invited = invitedPeople.map(({ people: [insured] }) => insured);
  // An account with both spaces must pass both checks. For an enrolment, login and password are
  // the insured person's number and birthdate.
  for (const { spaces, loginN9, login, password } of sampleAccounts) {
    if (spaces.includes('employee')) expect(members).toContain(loginN9);
    if (spaces.includes('enrolment')) {
      expect(invited).toContainEqual(
        expect.objectContaining({ inseeNumber: login, birthdate: password }),
      );
    }
  }
});
