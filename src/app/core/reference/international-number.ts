import { CountryTable } from '../address/country-table';
import { AppConstants } from './app-constants';
import { formatPhoneNumber, withoutHomeZero } from './phone-number';

const french = AppConstants.PHONE_CODE_FR;
const codes = new Set(
  CountryTable.flatMap(({ phoneList }) => (phoneList ?? []).map(({ code }) => code)),
);

/**
 * What is dialled before a number inside its country alone, where that is not a 0. In Italy, San Marino, Benin, Congo
 * and the Ivory Coast the 0 belongs to the number.
 */
const homePrefixes: Record<string, RegExp | ''> = {
  ...{ 39: '', 378: '', 229: '', 242: '', 225: '' },
  ...{ 1: /^1(?=\d{10}$)/, 7: /^8(?=\d{10}$)/, 36: /^06/ },
};

export const isDiallingCode = (code: string) => codes.has(code);

/** Parts "+33612345678" for the fields of `quorvane-phone-form`. */
export function splitInternationalNumber(text: string): { code: string; number: string } {
  const digits = text.replace(/\D/g, '').replace(/^00/, '');
  // A number that was once stored as it is dialled in France.
  if (!digits || digits.startsWith('0')) return { code: french, number: digits };
  const code =
    [4, 3, 2, 1].map((length) => digits.slice(0, length)).find((it) => codes.has(it)) ?? '';
  // So short behind a short code, it is a French mobile number without its 0.
  if (code.length < 3 && /^[67]\d{8}$/.test(digits)) return { code: french, number: digits };
  return { code, number: digits.slice(code.length) };
}

/** The most digits behind a dialling code, for the codes that people repeat in front of them. */
const mostDigits: Record<string, number> = {
  ...{ 31: 9, 32: 9, 34: 9, 41: 9, 212: 9, 213: 9, 262: 9, 351: 9, 352: 9 },
  ...{ 44: 10, 39: 11, 49: 11 },
};

/** Puts the two fields together again, as the number is reached from everywhere. */
export function joinInternationalNumber(code: string, number: string): string {
  const typed = withoutHomeZero(number).replace(/\D/g, '');
  const isRepeated = typed.startsWith(code) && typed.length > mostDigits[code];
  const digits = isRepeated ? typed.slice(code.length) : typed;
  return digits && `+${code}${digits.replace(homePrefixes[code] ?? /^0/, '')}`;
}

/** "+33612345678" as people read it. */
export function shownInternationalNumber(text: string): string {
  const { code, number } = splitInternationalNumber(text);
  return code ? `+${code} ${formatPhoneNumber(number, code)}` : text;
}
