import { readPersonFlag } from './person-flags';

const row = (valeurBooleen: string | null, typeBooleen = 'MFA') => ({ typeBooleen, valeurBooleen });

describe('readPersonFlag', () => {
  it.each([
    [[row('O')], true],
    [[row('N')], false],
    [[row(' ')], null],
    [[row('O', 'FLASH')], null],
    [undefined, null],
    [[row('?'), row('O')], true],
  ])('reads %o as %s', (lignes, expected) => {
    expect(readPersonFlag({ lignes }, 'MFA')).toBe(expected);
  });

  it('says what it cannot read', () => {
    expect(() => readPersonFlag({ lignes: [row('?')] }, 'MFA')).toThrow(
      'Unexpected answer from ZEPH : "?", expected one of "O", "N", " "',
    );
    expect(() => readPersonFlag(null, 'MFA')).toThrow('Missing field lignes');
  });
});
