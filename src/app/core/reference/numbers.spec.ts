/*
 * Amounts are formatted with the default separators, a comma and a blank, and house numbers come
 * back as numbers, not as text.
 */
import { extractNumberFromString, numberFormat } from './numbers';

describe('amounts for display', () => {
  // 1.005 × 100 is a little under 100.5 until it is cut to 15 digits; then it rounds to 101, hence
  // 1,01.
  it.each([
    [1234567.891, 2, '1 234 567,89'],
    [1234.5, 0, '1 235'],
    [1.005, 2, '1,01'],
    [-1234.5, 0, '-1 234'],
    [-123456, 0, '-123 456'],
    [12, 2, '12,00'],
    [999, 0, '999'],
    [1000, 0, '1 000'],
    ['1 234,56', 0, '123 456'],
    ['abc', 2, '0,00'],
    [undefined, 0, '0'],
  ])('%s with %i decimals', (value, decimals, expected) => {
    expect(numberFormat(value, decimals)).toBe(expected);
  });
});

it.each([
  ['12 rue des Lilas', 12],
  ['12bis rue des Lilas', 12],
  ['rue du 8 mai', ''],
  [' 12 rue des Lilas', ''],
  ['0x12 rue', ''],
  [undefined, ''],
])('the house number of "%s"', (text, expected) => {
  expect(extractNumberFromString(text)).toBe(expected);
});
