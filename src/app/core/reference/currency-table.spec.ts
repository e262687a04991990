/*
 * Pins the number of currency codes and their order at both ends.
 */
import { CurrencyTable } from './currency-table';

it('keeps the order of the lists', () => {
  const codes = Object.keys(CurrencyTable);
  expect(codes).toHaveLength(151);
  expect([...codes.slice(0, 4), ...codes.slice(-2)].join()).toBe('USD,CAD,EUR,AED,VUV,WST');
});
