import { AppConstants } from './app-constants';

/** Groups the nine digits that follow +33; numbers of other countries stay as they are. */
export function formatPhoneNumber(number: string | null | undefined, dialCode: string): string {
  if (!number || number.toLowerCase() === 'undefined') return '';
  if (dialCode !== AppConstants.PHONE_CODE_FR) return number;
  return [
    [0, 1],
    [1, 3],
    [3, 5],
    [5, 7],
    [7, 9],
  ]
    .map(([from, to]) => number.slice(from, to))
    .join(' ');
}
