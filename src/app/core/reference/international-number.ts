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
  const signs = text.replace(/[^\d+]/g, '').replace(/^00/, '+');
  const digits = signs.replace(/\D/g, '');
  // A number that was once stored as it is dialled in France, or without its 0.
  if (/^(\+?0.*|[1-9]\d{8})?$/.test(signs)) return { code: french, number: digits };
  const code = [4, 3, 2, 1].map((length) => digits.slice(0, length)).find((it) => codes.has(it));
  return { code: code ?? '', number: digits.slice(code?.length ?? 0) };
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

/** "+33612345678" as people read it; one that may be of any country, as it is recorded. */
export function shownInternationalNumber(text: string): string {
  if (!/^[+0]/.test(text)) return text;
  const { code, number } = splitInternationalNumber(text);
  return code ? `+${code} ${formatPhoneNumber(number, code)}` : text;
}
