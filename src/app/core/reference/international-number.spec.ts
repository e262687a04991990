import { joinInternationalNumber, splitInternationalNumber } from './international-number';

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

it('takes a French number as the field groups it', () => {
  expect(joinInternationalNumber('33', '06\u00a012\u00a034\u00a056\u00a078')).toBe('+33612345678');
});
