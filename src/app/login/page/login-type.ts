import { isValidEmailAddress } from '@app/core/reference/email-address';
import { isValidSocialSecurityNumber } from '@app/core/reference/social-security-number';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import type { LoginType } from './login-step';

/** What somebody typed as a login; a social-security number may be written in groups. */
export function typeOfLogin(login: string): LoginType {
  if (isValidEmailAddress(login.trim())) return 'emailAddress';
  return isValidSocialSecurityNumber(stripSpaces(login), false)
    ? 'socialSecurityNumber'
    : 'idQuorvane';
}

/** Numbers are typed as they stand on the card or in the letter: with blanks, and a key at the end. */
export function plainLogin(login: string): string {
  const compact = stripSpaces(login);
  if (typeOfLogin(login) === 'socialSecurityNumber') return compact.slice(0, 13).toUpperCase();
  return /^\d+$/.test(compact) ? compact : login.trim();
}
