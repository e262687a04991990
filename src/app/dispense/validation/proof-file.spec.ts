/*
 * Checks which files are taken as proof, and under what name they are sent.
 */
import { proofName, proofRefusal } from './proof-file';

const tenMegabytes = 10_485_760;

// The limit itself passes, one byte more is refused. The ending counts in upper or lower case, and
// needs its dot.
it.each([
  ['Scan.PDF', tenMegabytes, ''],
  ['scan.pdf', tenMegabytes + 1, 'membership.stepValidation.attachment.size.errorMessage'],
  ['scan.jpg', 10, 'dispense.stepValidation.attachment.extension.errorMessage'],
  ['scanpdf', 10, 'dispense.stepValidation.attachment.extension.errorMessage'],
])('takes or refuses %s of %i bytes', (name, size, refusal) => {
  expect(proofRefusal({ name, size } as File)).toBe(refusal);
});

it.each([
  ['avis.pdf', 'dispense-avis17.pdf'],
  ['Scan.PDF', 'dispense-Scan17.PDF'],
])('sends %s as %s', (name, expected) => {
  expect(proofName(name, 17)).toBe(expected);
});
