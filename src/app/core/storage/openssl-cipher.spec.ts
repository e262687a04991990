import { decryptText, encryptText } from './openssl-cipher';

describe('the OpenSSL text format', () => {
  it('reads what the command line wrote', () => {
    const written = 'U2FsdGVkX18U3X5erTr1wH7W2SZQkveN6iCzv+YssOE=';
    expect(decryptText(written, 'a1b2c3d4e5')).toBe('Élodie & fils');
  });

  it('salts every text anew', () => {
    const first = encryptText('Élodie', 'secret');
    const second = encryptText('Élodie', 'secret');
    expect(first).not.toBe(second);
    expect([first, second].map((text) => decryptText(text, 'secret'))).toEqual([
      'Élodie',
      'Élodie',
    ]);
  });

  it('refuses another passphrase', () => {
    expect(() => decryptText(encryptText('Élodie', 'secret'), 'other')).toThrow();
  });
});
