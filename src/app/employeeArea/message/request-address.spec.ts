/*
 * Checks how addresses of requests are read: where a member is sent instead, which type a form
 * starts with and which form a segment names. The functions are pure, so tables of cases do
 * without any Angular setup. In the first table `undefined` means that the address can stay as it
 * is.
 */
import { categoryOf, detourOf, typeOf } from './request-address';

const requests = '/mon-espace/mes-demandes';
const proof = 'transmettre-un-justificatif';
const registration = 'ATTESTATION_INSCRIPTION_POLE_EMPLOI';

it.each([
  ['the list', {}, {}, undefined],
  ['a form', { slug: 'poser-une-question' }, {}, undefined],
  ['a request without a form', { slug: 'autre-demande' }, {}, `${requests}/poser-une-question`],
  ['the contact page', { slug: 'nous-contacter' }, {}, '/mon-espace/contact'],
  ['an unknown request', { slug: 'autre-chose' }, {}, requests],
  ['a claim in France', { slug: 'demander-un-remboursement' }, {}, requests],
  ['a claim abroad', { slug: 'demander-un-remboursement' }, { isBenefits: true }, undefined],
  ['a job-centre proof', { slug: proof, secondSlug: registration }, {}, requests],
  [
    'the same of somebody who left',
    { slug: proof, secondSlug: registration },
    { isPortability: true },
    undefined,
  ],
])('%s opens where the member can go on', (_case, address, member, expected) => {
  // Both flags are false unless a row overrides them, so `{ isPortability: true }` still leaves
  // `isBenefits` false.
  expect(detourOf(address, { isBenefits: false, isPortability: false, ...member })).toBe(expected);
});

// The second segment wins over `proofType`. With a first name, "1" and "0" choose a type, while
// "2" has no entry and gives `undefined`.
it.each([
  [{ secondSlug: 'DEVIS', proofType: 'RIB' }, 'DEVIS'],
  [{ proofType: 'RIB' }, 'RIB'],
  [{ teletransmission: '1', firstname: 'MARIE' }, 'TELETRANSMISSION_ACTIVER'],
  [{ teletransmission: '0', firstname: 'MARIE' }, 'TELETRANSMISSION_DESACTIVER'],
  [{ teletransmission: '2', firstname: 'MARIE' }, undefined],
  [{}, undefined],
])('reads the type from %o', (address, type) => {
  expect(typeOf(address)).toBe(type);
});

it('knows the forms behind the older addresses', () => {
  expect(categoryOf('saisir-mes-identifiants-pole-emploi')).toBe('sendproof');
  expect(categoryOf()).toBeUndefined();
});
