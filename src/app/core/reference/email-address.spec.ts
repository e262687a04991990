/*
 * Pins which texts count as e-mail addresses, with one table that passes and one that fails.
 */
import { isValidEmailAddress } from './email-address';

describe('an e-mail address', () => {
  // Accents and quoted spaces pass before the @, and numbers in brackets are not checked for
  // range.
  it.each([
    'claire.martin@example.fr',
    'claire+essai@mail.example-site.com',
    'hélène@example.fr',
    '"claire martin"@example.fr',
    'claire@[192.168.0.999]',
  ])('%s passes', (text) => {
    expect(isValidEmailAddress(text)).toBe(true);
  });

  // Accents fail after the @, as does a trailing space, so input has to be trimmed beforehand.
  it.each([
    '',
    'claire',
    'claire@example',
    'claire@example.f',
    'claire@example.f2',
    'claire..martin@example.fr',
    '.claire@example.fr',
    'claire@hélène.fr',
    'claire@martin@example.fr',
    '"claire@martin"@example.fr',
    'claire martin@example.fr',
    'claire@example.fr ',
  ])('"%s" fails', (text) => {
    expect(isValidEmailAddress(text)).toBe(false);
  });
});
