/*
 * Orders the countries offered for a claim, with France ahead of the alphabet.
 */
import type { Country } from '@app/core/address/country';

type CountryName = Pick<Country, 'code' | 'name'>;

/** France first, the others by name. */
export function countriesOfCare(countries: readonly CountryName[]): CountryName[] {
  const isFrance = ({ code }: CountryName) => code.toUpperCase() === 'F';
  // Sorting works on a copy, as sort changes its array in place and the caller's list is
  // read-only.
  const sorted = [...countries].sort((one, other) => (one.name < other.name ? -1 : 1));
  // Both filters keep the sorted order: Autriche, Espagne, France becomes France, Autriche,
  // Espagne.
  return [...sorted.filter(isFrance), ...sorted.filter((country) => !isFrance(country))];
}
