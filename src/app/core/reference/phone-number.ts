import { AppConstants } from './app-constants';
import { cutInGroups } from './texts';

/** Groups the nine digits that follow +33; numbers of other countries stay as they are. */
export function formatPhoneNumber(number: string | null | undefined, dialCode: string): string {
  if (!number || number.toLowerCase() === 'undefined') return '';
  if (dialCode !== AppConstants.PHONE_CODE_FR) return number;
  return cutInGroups(number, [1, 2, 2, 2, 2]).join(' ');
}
