import { AppConstants } from './app-constants';
import { cutInGroups } from './texts';

/** What begins with + or 00 is dialled from abroad, whatever the country. */
export const isFromAbroad = (text: string) => /^\D*(\+|00)/.test(text);

/** Groups the nine digits that follow +33; numbers of other countries stay as they are. */
export function formatPhoneNumber(number: string | null | undefined, dialCode: string): string {
  if (!number || number.toLowerCase() === 'undefined') return '';
  if (dialCode !== AppConstants.PHONE_CODE_FR) return number;
  return cutInGroups(number.replace(/^0/, ''), [1, 2, 2, 2, 2]).join(' ');
}
