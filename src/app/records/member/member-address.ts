import type { PostalAddress } from './member-user';

type AddressField =
  | 'voie'
  | 'pays'
  | 'localite'
  | 'bureauDistributeur'
  | 'codePostal'
  | 'complementAdresse'
  | 'mentionSupAdresse';

/** The member's two addresses, side by side in one record. */
export type ZephAddresses = Record<AddressField | `${AddressField}Secondaire`, string>;

export function readAddress(
  record: ZephAddresses,
  suffix: '' | 'Secondaire',
  defaultCountry: string,
): PostalAddress {
  const text = (field: AddressField) => record[`${field}${suffix}`] || '';
  return {
    ...splitStreetLine(text('voie')),
    country: text('pays').toUpperCase() || defaultCountry,
    city: text('localite') || text('bureauDistributeur'),
    zipcode: text('codePostal'),
    street2: text('complementAdresse'),
    label: text('mentionSupAdresse'),
  };
}

/** The first word counts as the house number, even when it is none; a single word is both. */
function splitStreetLine(line: string): { number: string; street: string } {
  const blank = line.indexOf(' ');
  if (blank === -1) return { number: line, street: line };
  return { number: line.slice(0, blank), street: blank === 0 ? line : line.slice(blank + 1) };
}

/** Undoes the split, so that an address that was only read and sent back stays the same. */
export function joinStreetLine({ number, street }: PostalAddress): string {
  return !number || number === street ? street : `${number} ${street}`;
}

/** An address as the gateway takes it, for the main address or, with the suffix, the second. */
export function writeAddress(
  address: PostalAddress,
  suffix: '' | '2nd' = '',
  country = { name: address.country, code: address.country },
): Record<string, string> {
  return {
    [`complementIdenticationAdresse${suffix}`]: address.street2,
    [`mentionSuplAdresse${suffix}`]: address.label,
    [`voie${suffix}`]: joinStreetLine(address),
    [`localite${suffix}`]: address.city,
    // The gateway spells this one field in two ways.
    [suffix ? 'codePostal2nd' : 'codePostale']: address.zipcode,
    [`bureauDistributeur${suffix}`]: address.city,
    [`libellePays${suffix}`]: country.name,
    [`codePays${suffix}`]: country.code,
  };
}
