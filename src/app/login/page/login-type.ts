import { isValidEmailAddress } from '@app/core/reference/email-address';
import { isValidSocialSecurityNumber } from '@app/core/reference/social-security-number';
import type { LoginType } from './login-step';

/** What somebody typed as a login; a social-security number may be written in groups. */
export function typeOfLogin(login: string): LoginType {
  if (isValidEmailAddress(login.trim())) return 'emailAddress';
  const compact = login.replace(/\s/g, '');
  return isValidSocialSecurityNumber(compact, false) ? 'socialSecurityNumber' : 'idQuorvane';
}
