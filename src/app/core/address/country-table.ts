import rows from '@assets/api_json/country.json';
import type { CountryRow } from './country';

/**
 * The rows that `AddressService` fetches, for checks that cannot wait. They weigh more than a small
 * screen, so only code that is loaded with the bank forms imports them.
 */
export const CountryTable: readonly CountryRow[] = rows as CountryRow[];

/** Records have the back office's own label, such as GRDE BRETAGNE. */
export function countryName(label: string, language?: string | null): string {
  const row = CountryTable.find(({ zephLabel }) => zephLabel === label);
  return row?.name[language === 'en' ? 'en' : 'fr'] ?? label;
}
