import { AppConstants } from './app-constants';
import { cutInGroups } from './texts';

/** A "(0)" is dialled inside the country alone. */
export const withoutHomeZero = (number: string): string => number.replace(/\(\s*0\s*\)/, '');

/** Groups the nine digits that follow +33; numbers of other countries stay as they are. */
export function formatPhoneNumber(number: string | null | undefined, dialCode: string): string {
  if (!number || number.toLowerCase() === 'undefined') return '';
  if (dialCode !== AppConstants.PHONE_CODE_FR) return number;
  return cutInGroups(number.replace(/^0/, ''), [1, 2, 2, 2, 2]).join(' ');
}
