import { expect, it } from 'vitest';
import { sampleAccounts } from './samples.ts';

it('gives everybody a login and a number of their own', () => {
  for (const name of ['login', 'loginN9'] as const) {
    const values = sampleAccounts.map((account) => account[name]);
    // Keeps values already seen earlier: a, b, a would leave a, so failures name the duplicates.
    expect(values.filter((value, index) => values.indexOf(value) !== index)).toEqual([]);
  }
});
