/*
 * Runs `proofLevels` through the choices of a proof form, from a type that asks nothing more to
 * optical care, which needs a third level.
 */
import { proofLevels } from './proof-levels';

const facture = 'employeeArea.message.sendproof.facture';

it.each([
  ['RIB', '', '', { hasN2: false, hasN3: false }],
  ['FACTURE', '', '', { hasN2: true, hasN3: false }],
  ['FACTURE', 'DENTAIRE', '', { hasN2: true, hasN3: false, toSend: `${facture}.soin` }],
  ['FACTURE', 'AUTRE', '', { hasN2: true, hasN3: false }],
  ['FACTURE', 'OPTIQUE', '', { hasN2: true, hasN3: true }],
  [
    'FACTURE',
    'OPTIQUE',
    'LUNETTES',
    { hasN2: true, hasN3: true, toSend: `${facture}.prescription` },
  ],
  [
    'DECOMPTE_SECURITE_SOCIALE',
    'DENTAIRE',
    '',
    { hasN2: true, hasN3: false, toSend: `${facture}.decompte` },
  ],
  ['DECOMPTE_SECURITE_SOCIALE', 'LABORATOIRE', '', { hasN2: true, hasN3: false }],
])('after %s %s %s', (proofType, proofTypeN2, proofTypeN3, expected) => {
  // `toEqual` treats undefined as absent, so a row without `toSend` expects that no documents are
  // named.
  expect(proofLevels(proofType, proofTypeN2, proofTypeN3)).toEqual(expected);
});
