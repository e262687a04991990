import { CountryTable } from '../address/country-table';
import { AppConstants } from './app-constants';

const french = AppConstants.PHONE_CODE_FR;
const codes = new Set(
  CountryTable.flatMap(({ phoneList }) => (phoneList ?? []).map(({ code }) => code)),
);

export const isDiallingCode = (code: string) => codes.has(code);

/** Parts "+33612345678" for the fields of `quorvane-phone-form`. */
export function splitInternationalNumber(text: string): { code: string; number: string } {
  const digits = text.replace(/\D/g, '');
  // A number that was once stored as it is dialled in France.
  if (!digits || digits.startsWith('0')) return { code: french, number: digits };
  const code = [4, 3, 2, 1].map((length) => digits.slice(0, length)).find((it) => codes.has(it));
  return { code: code ?? '', number: digits.slice(code?.length ?? 0) };
}

/** Puts the two fields together again. Numbers of other countries may begin with a 0 of their own. */
export function joinInternationalNumber(code: string, number: string): string {
  const digits = number.replace(/\D/g, '');
  if (!digits) return '';
  return `+${code}${code === french ? digits.replace(/^0/, '') : digits}`;
}
