/*
 * Checks the mask digit by digit, as in typing, and on whole texts with dots, a letter or a digit
 * too many.
 */
import { maskDate } from './date-mask';

it('puts the slashes in while the digits come', () => {
  let text = '';
  // Each digit is added to the previous result, so the mask has to take its own slashes back:
  // "12/0/" and "3" give "12/03/".
  const steps = [...'12032024'].map((digit) => (text = maskDate(text + digit)));
  expect(steps).toEqual([
    '1',
    '12',
    '12/0/',
    '12/03/',
    '12/03/2',
    '12/03/20',
    '12/03/202',
    '12/03/2024',
  ]);
});

it.each([
  ['12032024', '12/03/2024'],
  ['12.03.2024', '12/03/2024'],
  ['12/03/20245', '12/03/2024'],
  ['a1', '1'],
])('"%s" becomes "%s"', (typed, text) => {
  expect(maskDate(typed)).toBe(text);
});
