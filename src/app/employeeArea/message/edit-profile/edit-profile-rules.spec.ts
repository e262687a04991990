/*
 * Checks which questions each kind of change asks, with and without the expatriate platform.
 */
import { type EditProfileRules, editProfileRules } from './edit-profile-rules';

/**
 * Lists the names of the rules that are true. They come in the order of the usual rules, since
 * overriding a key does not move it, and toEqual compares that order too.
 */
const asked = (rules: EditProfileRules) =>
  Object.entries(rules)
    .filter(([, isAsked]) => isAsked)
    .map(([name]) => name);

// The empty code stands for a kind without exceptions.
it.each([
  ['', false, ['hasObject', 'hasDescription', 'filesIsRequired']],
  [
    'TELETRANSMISSION_ACTIVER',
    false,
    ['hasObject', 'hasPerson', 'hasDescription', 'filesIsRequired'],
  ],
  ['TELETRANSMISSION_DESACTIVER', false, ['hasPerson', 'hasDescription']],
  [
    'RADIATION_BENEFICIAIRE',
    false,
    ['hasObject', 'hasPerson', 'hasDescription', 'filesIsRequired'],
  ],
  ['MODIFICATION_CONTRAT', false, ['hasObject', 'hasDescription', 'filesIsRequired']],
  ['MODIFICATION_CONTRAT', true, ['hasObject', 'hasDescription']],
  ['RADIATION_ENFANT_CHARGE', true, ['hasObject', 'hasDescription']],
  ['MODIFICATION_IBAN', true, ['hasBankForm']],
])('%s (expatriate: %s) asks for %j', (type, isBenefits, expected) => {
  expect(asked(editProfileRules(type, isBenefits))).toEqual(expected);
});
