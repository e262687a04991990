/*
 * Fund codes go from text to parts, back to text, and into groups for display. The result false
 * stands for a code that cannot be read or written.
 */
import {
  convertOrganizationCodeObjectInString,
  convertOrganizationCodeStringInObject,
  formatCamNumber,
} from './organization-code';

it.each([
  ['01751', { regime: '01', caisse: '751', centrePaiement: '', clef: '' }],
  ['017511234', { regime: '01', caisse: '751', centrePaiement: '123', clef: '4' }],
  ['017511', false],
  ['', false],
])('reads the fund code "%s"', (text, code) => {
  expect(convertOrganizationCodeStringInObject(text)).toEqual(code);
});

// Short parts are filled with zeros: 1, 51, 2 and 4 give 01, 051, 002 and 4. Regime 98 needs no
// fund.
it.each([
  ['1', '51', '', '', '01051'],
  ['1', '51', '2', '4', '010510024'],
  ['01', '751', undefined, undefined, '01751'],
  ['98', '', '', '', '98'],
  ['', '751', '', '', false],
])('writes the fund %s %s %s %s', (regime, caisse, centrePaiement, clef, text) => {
  expect(convertOrganizationCodeObjectInString({ regime, caisse, centrePaiement, clef })).toBe(
    text,
  );
});

it('groups a fund code for display', () => {
  expect(['012345678', '98', ''].map(formatCamNumber)).toEqual(['01 234 5678', '98', '']);
});
