import { expect, it } from 'vitest';
import { frenchIban, inseeKey, isIban } from './identifiers.ts';

// A Corsican `2A` counts as 19, hence the equal keys; the last IBAN has one wrong final digit.
it('computes keys as everybody else does', () => {
  expect(inseeKey('2690549588157')).toBe('80');
  expect(inseeKey('180122A004057')).toBe(inseeKey('1801219004057'));
  expect(frenchIban('30006', '00001', '12345678901')).toBe('FR7630006000011234567890189');
  expect(isIban('FR7630006000011234567890188')).toBe(false);
});
