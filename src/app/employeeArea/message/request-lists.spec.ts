/*
 * Pins which options each edition and partner network offers, and in places their order. Most
 * checks compare only the codes, so translation keys can change without breaking them.
 */
import {
  getAskQuestionTypeList,
  getCategoryList,
  getEditProfileTypeList,
  getProofTypeList,
  getQuoteTypeList,
} from './request-lists';

const idsOf = (list: { id: string }[]) => list.map(({ id }) => id);

it('offers each edition its requests in their order', () => {
  expect(idsOf(getCategoryList(false, false))).toEqual([
    'sendproof',
    'sendquote',
    'askcharge',
    'editprofile',
    'askquestion',
    'resiliation',
  ]);
  expect(idsOf(getCategoryList(true, true))).toEqual([
    'askrefund',
    'sendquote',
    'coveragecertificate',
    'editprofile',
    'otherrequest',
    'resiliation',
  ]);
  // The first category keeps its code for people who left their employer; only its name differs.
  expect(getCategoryList(true, false)[0].name).toMatch(/reviewBlock$/);
});

// Network "3" has no list of its own and gets the usual one. In the last row the partner is "1",
// yet the expatriate list wins, so its first code is HOSPITALISATION and not PROTHESE_DENTAIRE.
it.each([
  ['1', false, 6, 'PROTHESE_DENTAIRE'],
  ['2', false, 5, 'OPTIQUE'],
  ['3', false, 6, 'OPTIQUE'],
  ['', false, 6, 'OPTIQUE'],
  ['1', true, 6, 'HOSPITALISATION'],
])('network "%s" (expatriate: %s) takes %i kinds of quote', (partner, isBenefits, count, first) => {
  const quotes = idsOf(getQuoteTypeList(partner, isBenefits));
  expect([quotes.length, quotes[0]]).toEqual([count, first]);
});

it('asks only people who left their employer for job-centre proofs', () => {
  // The two job-centre codes are left out here; with them the list has 14 entries, and they stand
  // just before the last two.
  expect(getProofTypeList(false)).toHaveLength(12);
  expect(idsOf(getProofTypeList(true)).slice(-4)).toEqual([
    'ATTESTATION_INSCRIPTION_POLE_EMPLOI',
    'INDEMNISATION_POLE_EMPLOI',
    'RIB',
    'ATTESTATION_DE_DROIT_ASSURANCE_MALADIE',
  ]);
});

it('keeps from expatriates what is none of theirs', () => {
  expect(idsOf(getAskQuestionTypeList(false))).toContain('COTISATIONS');
  expect(idsOf(getAskQuestionTypeList(true))).not.toContain('COTISATIONS');
  expect(idsOf(getEditProfileTypeList(false))).not.toContain('MODIFICATION_IBAN');
  // Three additions and six changes of the expatriates' own.
  expect(getEditProfileTypeList(true)).toHaveLength(9);
});
