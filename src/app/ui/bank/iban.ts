import type { ValidationErrors } from '@angular/forms';
import { CountryTable } from '@app/core/address/country-table';
import { failure } from '@app/core/reference/failure';

/** Countries whose accounts are accepted outside the benefits edition. */
const acceptedCountries = ['FR', 'BE'];

/** An IBAN as it is sent, of one as people type or copy it: "IBAN fr76-3000 6000…". */
export function cleanIban(typed: string): string {
  return typed
    .toUpperCase()
    .replace(/^\s*IBAN[\s:]*/, '')
    .replace(/[\s\p{Dash}]/gu, '');
}

const countryRow = (letters: string) =>
  CountryTable.findLast(({ regexIban }) => regexIban?.startsWith(letters));

/** The back office's code of the country whose account it is. */
export const countryOfIban = (iban: string): string => countryRow(iban.slice(0, 2))?.code ?? '';

/** What is wrong with an account number; its structure is judged before its country. */
export function checkIban(typed: string, isBenefits: boolean): ValidationErrors | null {
  const iban = cleanIban(typed);
  const country = iban.slice(0, 2);
  if (country.length < 2) return { ibanValidator: false, ibanInvalidCountry: false };

  const isAccepted = acceptedCountries.includes(country);
  const pattern = countryRow(country);
  const isSound = pattern
    ? new RegExp(`^${pattern.regexIban}$`).test(iban) && hasValidCheckDigits(iban)
    : !isAccepted || (iban.length >= 15 && iban.length <= 31);
  if (!isSound) return failure('ibanValidator');
  return isBenefits || isAccepted ? null : failure('ibanInvalidCountry');
}

/** ISO 13616: the first four characters last, letters as 10 to 35, the whole modulo 97 is 1. */
function hasValidCheckDigits(iban: string): boolean {
  const digits = [...iban.slice(4), ...iban.slice(0, 4)].map((sign) => parseInt(sign, 36)).join('');
  return [...digits].reduce((rest, digit) => (rest * 10 + Number(digit)) % 97, 0) === 1;
}
