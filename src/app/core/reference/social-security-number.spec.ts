/*
 * Checks the social security number: its pattern, its key, its agreement with a person, and its
 * display. The key is worked out from the first 13 characters, so a number must fit the strict
 * pattern before its key counts. The sample numbers are variations of one another, changed in the
 * part under test.
 */
import { SocialSecurityNumberLaxPattern, SocialSecurityNumberPattern } from './app-constants';
import {
  formatSecuNumber,
  generateSocialSecurityNumberKey,
  isBirthDateAndSocialSecurityNumberConsistent,
  isValidSocialSecurityNumber,
} from './social-security-number';

describe('the patterns of a number without its key', () => {
  // The two patterns part over the month: 13 and 40 pass the lax one alone, 41 passes both, 00
  // neither.
  it.each([
    ['2951299123456', true, true],
    ['2951399123456', false, true],
    ['2954099123456', false, true],
    ['2954199123456', true, true],
    ['2950099123456', false, false],
    ['184122A123456', true, true],
    ['184122b123456', true, true],
    ['184122C123456', false, false],
    ['4951299123456', false, false],
    ['295129912345', false, false],
    ['295129912345649', false, false],
    ['2 95 12 99 123 456', false, false],
  ])('%s', (nir, strict, lax) => {
    expect(SocialSecurityNumberPattern.test(nir)).toBe(strict);
    expect(SocialSecurityNumberLaxPattern.test(nir)).toBe(lax);
  });
});

describe('the key', () => {
  // 2950599123456 leaves 48 when divided by 97, and 97 - 48 is 49. With 2A counted as 19 the
  // remainder is 0, so the key is 97, never 0.
  it.each([
    ['2950599123456', 49],
    ['184122A123456', 97],
    ['184122B123456', 27],
    ['184122b123456', 27],
    ['2950099123456', ''],
  ])('of %s', (nir, key) => {
    expect(generateSocialSecurityNumberKey(nir)).toBe(key);
  });

  // A blank before the key is allowed, but blanks among the first 13 characters are not, as those
  // are tested before blanks are removed. A wrong key passes when none is asked.
  it.each([
    ['295059912345649', true, true],
    ['2950599123456 49', true, true],
    ['295059912345648', true, false],
    ['295059912345648', false, true],
    ['2950599123456', true, false],
    ['2 95 05 99 123 456 49', true, false],
  ])('%s, key asked: %s', (nir, withKey, expected) => {
    expect(isValidSocialSecurityNumber(nir, withKey)).toBe(expected);
  });
});

describe('number, birth date and civility', () => {
  const may1995 = new Date(1995, 4, 12);

  // Civility is compared before the date, so skipping the date does not excuse a wrong one. A
  // first digit of 3 binds to no civility, and month 62 goes with a birth date in May.
  it.each([
    ['2950599123456', may1995, 'MME', false, true],
    ['2950599123456', may1995, 'M', false, false],
    ['2950599123456', null, 'M', true, false],
    ['1950599123456', may1995, 'MME', false, false],
    ['3950599123456', may1995, 'M', false, true],
    ['2956299123456', may1995, 'MME', false, true],
    ['2950699123456', may1995, 'MME', false, false],
    ['2940599123456', may1995, 'MME', false, false],
    ['2950599123456', null, 'MME', false, false],
    ['2940699123456', null, 'MME', true, true],
  ])('%s, %s, %s, date skipped: %s', (nir, birthDate, civility, skipDate, expected) => {
    expect(isBirthDateAndSocialSecurityNumberConsistent(nir, birthDate, civility, skipDate)).toBe(
      expected,
    );
  });

  it('lets an empty number pass only when asked', () => {
    expect(isBirthDateAndSocialSecurityNumberConsistent('', may1995, 'M', false, true)).toBe(true);
    expect(isBirthDateAndSocialSecurityNumberConsistent('', may1995, 'M')).toBe(false);
  });
});

it('groups a number for display', () => {
  expect(formatSecuNumber('295059912345649')).toBe('2 95 05 99 123 456 49 ');
  // Without a key the last group is empty but still brings its blank, hence two at the end.
  expect(formatSecuNumber('2950599123456')).toBe('2 95 05 99 123 456  ');
});
