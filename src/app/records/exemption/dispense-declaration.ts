import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import { getZephDate } from '@app/core/reference/dates';
import { joinStreetLine } from '@app/core/reference/street-line';
import type { PostalAddress } from '../member/member-user';
import type { DispenseMotif } from './dispense-motif';

/** What employees tell of the cover that they have; what their motive does not ask for is empty. */
export interface DispenseForm {
  /** The insurer's name. */
  company: string;
  contractReference: string;
  coverageEnd: DateFieldValue;
  /** The employer, or whoever else provides the cover. */
  employee: { name: string; address: PostalAddress };
}

/** The declaration as the back office reads it, with its own names for the lines of the address. */
export function writeDeclaration(
  { company, contractReference, coverageEnd, employee: { name, address } }: DispenseForm,
  motif: DispenseMotif,
  numSecuriteSociale: string,
) {
  const isDeclared = motif.type === 'D911';
  return {
    numSecuriteSociale,
    codeMotif: motif.codeMotif,
    dispensePeriode: motif.periodiciteTypeDispense,
    dispenseType: isDeclared ? 'DROIT' : 'MAIN',
    typeAppel: 'DIA',
    echeance: getZephDate(coverageEnd),
    ...(isDeclared && {
      compagnie: company,
      contrat: contractReference,
      ancienneSocieteNom: name,
      ancienneSocieteAdresse: joinStreetLine(address) || null,
      ancienneSocieteAdresseSupplementaire: address.street2,
      ancienneSocieteAdresseIdentification: address.street,
      ancienneSocieteAdresseVille: address.city,
      ancienneSocieteAdresseCodePostal: address.zipcode,
      ancienneSocieteAdresseBureauDistributeur: address.label,
      ancienneSocieteAdressePays: address.country,
    }),
  };
}
