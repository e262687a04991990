/*
 * Phone numbers are taken apart, put together and shown here, by way of the library's own parsing.
 * No test passes a recorded number, so joining gives the number as it is read anew.
 */
import {
  joinInternationalNumber,
  shownInternationalNumber,
  splitInternationalNumber,
} from './international-number';

// The islands' area goes with the code: +12425551234 parts into 1242 and 5551234, not into 1 and
// 2425551234.
it.each([
  ['+33612345678', '33', '612345678', '+33612345678'],
  ['+0612345678', '33', '0612345678', '+33612345678'],
  ['+447911123456', '44', '7911123456', '+447911123456'],
  ['+390612345678', '39', '0612345678', '+390612345678'],
  ['+12425551234', '1242', '5551234', '+12425551234'],
  ['', '33', '', ''],
])('parts %s into +%s and %s', (text, code, number, joined) => {
  expect(splitInternationalNumber(text)).toEqual({ code, number });
  expect(joinInternationalNumber(code, number)).toBe(joined);
});

// A leading 0 falls away in France but belongs to the number in the Ivory Coast: 07 12 34 56 78
// behind 225 keeps it.
it.each([
  ['France', '33', '06\u00a012\u00a034\u00a056\u00a078', '+33612345678'],
  ['Réunion', '262', '0692 12 34 56', '+262692123456'],
  ['Belgium', '32', '0470/12.34.56', '+32470123456'],
  ['the United Kingdom', '44', '(0)7700 900123', '+447700900123'],
  ['Germany', '49', '0151 23456789', '+4915123456789'],
  ['Spain', '34', '612 34 56 78', '+34612345678'],
  ['Italy', '39', '06 698 12345', '+390669812345'],
  ['Italy', '39', '( 0 )347 123 4567', '+393471234567'],
  ['the Ivory Coast', '225', '07 12 34 56 78', '+2250712345678'],
  ['the United States', '1', '1 (212) 555-0123', '+12125550123'],
  ['Hungary', '36', '06 20 123 4567', '+36201234567'],
  ['Russia', '7', '8 (916) 123-45-67', '+79161234567'],
  ['Russia', '7', '812 123-45-67', '+78121234567'],
])('reaches somebody in %s: +%s %s is %s', (_country, code, typed, joined) => {
  expect(joinInternationalNumber(code, typed)).toBe(joined);
});

// A text that no reading can parse, such as +999123, comes back unchanged.
it.each([
  ['+33612345678', '+33 6 12 34 56 78'],
  ['+0612345678', '+33 6 12 34 56 78'],
  ['+447911123456', '+44 7911123456'],
  ['+999123', '+999123'],
])('shows %s as %s', (text, shown) => {
  expect(shownInternationalNumber(text)).toBe(shown);
});
