import { AppConstants, SocialSecurityNumberPattern } from './app-constants';
import { cutInGroups } from './texts';

/** Month written for people whose birth month is not known. */
const unknownMonths = [62, 63];

export function isValidSocialSecurityNumberWithoutKey(nir: string | null | undefined): boolean {
  return !!nir && SocialSecurityNumberPattern.test(nir);
}

/** The key (1 to 97) of a 13-character number, or the empty text when the number is not valid. */
export function generateSocialSecurityNumberKey(nir13: string | null | undefined): number | '' {
  return nir13 && isValidSocialSecurityNumberWithoutKey(nir13) ? keyOf(nir13) : '';
}

/** The key that 13 characters call for, whatever their month. */
export function keyOf(nir13: string): number {
  // The two Corsican departments count as 19 and 18.
  const digits = nir13.toUpperCase().replace('2A', '19').replace('2B', '18');
  return 97 - (Number(digits) % 97);
}

export function isValidSocialSecurityNumber(
  nir: string | null | undefined,
  withKey: boolean,
): boolean {
  if (!nir || !isValidSocialSecurityNumberWithoutKey(nir.slice(0, 13))) return false;
  if (!withKey) return true;
  const compact = nir.replace(/\s/g, '');
  const key = String(generateSocialSecurityNumberKey(compact.slice(0, 13))).padStart(2, '0');
  return compact.slice(13) === key;
}

/** Whether a number, a birth date and a civility can belong to one person. */
export function isBirthDateAndSocialSecurityNumberConsistent(
  nir: string | null | undefined,
  birthDate: Date | null | undefined,
  civility: string | null | undefined,
  skipDate = false,
  allowEmpty = false,
): boolean {
  if (!nir) return allowEmpty;
  if (nir.startsWith('1') && civility !== AppConstants.CIVILITY_TYPE_MALE) return false;
  if (nir.startsWith('2') && civility !== AppConstants.CIVILITY_TYPE_FEMALE) return false;
  if (skipDate) return true;
  if (!birthDate) return false;
  const year = Number(nir.slice(1, 3));
  const month = Number(nir.slice(3, 5));
  return (
    year === birthDate.getFullYear() % 100 &&
    [birthDate.getMonth() + 1, ...unknownMonths].includes(month)
  );
}

/** Groups for display, each followed by a blank. */
export function formatSecuNumber(nir: string | null | undefined): string {
  if (!nir) return '';
  return cutInGroups(nir, [1, 2, 2, 2, 3, 3, 2])
    .map((group) => `${group} `)
    .join('');
}
