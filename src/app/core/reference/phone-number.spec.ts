/*
 * French numbers lose their leading 0 and are grouped, and the word "undefined" shows as nothing,
 * in capitals too.
 */
import { formatPhoneNumber } from './phone-number';

it.each([
  ['612345678', '33', '6 12 34 56 78'],
  ['0612345678', '33', '6 12 34 56 78'],
  ['470123456', '32', '470123456'],
  ['UNDEFINED', '33', ''],
  [undefined, '33', ''],
])('shows the number %s of +%s', (number, dialCode, expected) => {
  expect(formatPhoneNumber(number, dialCode)).toBe(expected);
});
