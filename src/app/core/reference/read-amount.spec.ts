/*
 * Amounts are read from text under three settings: French, English, and a bill whose language is
 * not known. The language decides what a single mark before three digits means, and the currency's
 * decimals can overrule it. Null stands for a text without one clear amount.
 */
import { currencyDecimals } from './currency-table';
import { readAmount } from './read-amount';

it.each([
  ['12,50', 12.5],
  ['2.450', 2450],
  ['2.512,35', 2512.35],
  ['2450.125', 2450.13],
  ['2450,125', 2450.13],
  ['2,450', null],
  ['850,125', null],
  ['2450€50', 2450.5],
  ['2.450 € 50', 2450.5],
  ['0.125', 0.13],
  ['1,0050', 1.01],
  ['1 250,5 €', 1250.5],
  ['1,250.50', 1250.5],
  ['0', 0],
  ['-20,5', -20.5],
  ['−1 250 €', -1250],
  ['-0', 0],
  ['1.250.000', 1250000],
  ['', null],
  ['?.', null],
  ['45,00 € + 30,00 €', null],
  ['2 x 45', null],
  ['2x45', null],
  ['EUR 2 450,55', 2450.55],
  ['1\u202f900,00\u00a0€', 1900],
  ['1900 euros', 1900],
  ['2450,-', 2450],
  ['2450,,55', null],
  ['2450;55', null],
  ['2450,55,', null],
  ['2.450.50', null],
  ['24 50', null],
  ['2 79 03 69 123 045', null],
  ['Mars 2026', null],
])('reads the amount "%s" as %s', (text, amount) => {
  // toBe tells -0 from 0, so "-0" must come out as plain 0.
  expect(readAmount(text, 'fr')).toBe(amount);
});

it.each([
  ['1,250', 1250],
  ['1,250,000', 1250000],
  ['1,250.50', 1250.5],
  ['1,250€50', 1250.5],
  ['12,50', 12.5],
  ['2450.125', 2450.13],
  ['2.450', null],
])('reads "%s" as %s in English', (text, amount) => {
  expect(readAmount(text, 'en')).toBe(amount);
});

// 12.500 is 12.5 in KWD, as three decimals make the mark one of cents. 25,000 is 25000 in IQD,
// which needs currencyDecimals to give fewer than three there.
it.each([
  ['USD', '$1,250', 1250],
  ['USD', 'US$ 1,250.00', 1250],
  ['USD', '12.50', 12.5],
  ['USD', '12$50', 12.5],
  ['USD', '.75', 0.75],
  ['USD', '0.125', 0.13],
  ['EUR', '1.250', 1250],
  ['EUR', '1.250,50 €', 1250.5],
  ['EUR', '1 250 euros 50', 1250.5],
  ['CHF', 'Fr. 1’250.–', 1250],
  ['INR', 'Rs.1,25,000.50', 125000.5],
  ['JPY', '¥12,500', 12500],
  ['XOF', '12 500 F CFA', 12500],
  ['XOF', '1.250.000', 1250000],
  ['KWD', 'KD 12.500', 12.5],
  ['KWD', '12,345 د.ك.\u200f', 12.345],
  ['KWD', '1,250.500', 1250.5],
  ['IQD', '25,000', 25000],
  ['EUR', '12h50', null],
])('reads a bill in %s: "%s" is %s', (currency, text, amount) => {
  expect(readAmount(text, null, currencyDecimals(currency))).toBe(amount);
});

// With three decimals, 42,745 is no longer 42745 in English.
it.each([
  ['42,7456', 'fr', 42.746],
  ['42.745', 'fr', 42.745],
  ['42,745', 'en', 42.745],
])('reads "%s" with three decimals', (text, language, amount) => {
  expect(readAmount(text, language, 3)).toBe(amount);
});
