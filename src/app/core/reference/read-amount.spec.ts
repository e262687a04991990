import { readAmount } from './read-amount';

it.each([
  ['12,50', 12.5],
  ['12.345', 12.35],
  ['0.125', 0.13],
  ['1,005', 1.01],
  ['1 250,5 €', 1250.5],
  ['1,250.50', 1250.5],
  ['0', 0],
  ['-20,5', -20.5],
  ['−1 250 €', -1250],
  ['-0', 0],
  ['1.250.000', 1250000],
  ['', null],
  ['?.', null],
])('reads the amount "%s" as %s', (text, amount) => {
  expect(readAmount(text, 'fr')).toBe(amount);
});

it.each([
  ['1,250', 1250],
  ['1,250,000', 1250000],
  ['1,250.50', 1250.5],
  ['12,50', 12.5],
  ['12.345', 12.35],
])('reads "%s" as %s in English', (text, amount) => {
  expect(readAmount(text, 'en')).toBe(amount);
});

it('keeps more decimals for who asks', () => {
  expect(readAmount('42,7456', 'fr', 3)).toBe(42.746);
});
