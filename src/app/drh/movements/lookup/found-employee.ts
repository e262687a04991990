import type { ZephAnswer } from '@app/core/http/zeph-context';
import { formatDate } from '@app/core/reference/dates';
import { type StreetLine, splitStreetLine } from '@app/core/reference/street-line';

/** By what an employee is looked up; empty where nothing was given. */
export interface EmployeeSearchCriteria {
  /** Without blanks. */
  socialSecurityNumber: string;
  lastname: string;
  firstname: string;
  /** "YYYY-MM-DD" */
  birthdate: string;
}

/** Whether they can mean a single person: with less, the gateway may answer with anybody. */
export const isOnePerson = (criteria: EmployeeSearchCriteria): boolean =>
  !!criteria.socialSecurityNumber ||
  !!(criteria.lastname && criteria.firstname && criteria.birthdate);

/**
 * The gateway's record of an employee. A request to end the cover sends most of it on, fields that
 * nobody reads here included. It holds a password: keep it out of store, storage and logs.
 */
export interface InsuredLookupRecord extends ZephAnswer {
  loginNelvora?: string;
  idFirme?: string;
  siglePpt?: string;
  prenom?: string;
  nomMarital?: string;
  nomPatronyme?: string;
  numMtc?: string;
  dateNaissance?: string;
  voie?: string;
  mensup?: string;
  cplid?: string;
  bureauDistributeur?: string;
  codePostal?: string;
  pays?: string;
  libelleNiveau?: string;
  libelleCheminProduit?: string;
  adresseInet?: string;
  dispense?: string;
  entreeDateRegime?: string;
  codeSociete?: string;
  [field: string]: unknown;
}

export interface FoundEmployee {
  login?: string;
  idFirme?: string;
  civility?: string;
  firstname?: string;
  lastname?: string;
  socialSecurityNumber?: string;
  /** "YYYY-MM-DD" */
  birthdate?: string;
  /** "DD/MM/YYYY" */
  birthdateFormatted: string;
  address: StreetLine & {
    street2?: string;
    label?: string;
    city?: string;
    zipcode?: string;
    country?: string;
  };
  product?: string;
  /** The way down to their level of the company's structure. */
  hierarchy?: string;
  email?: string;
  /** Exempted from the company's plan. */
  dispense: boolean;
  /** The day on which they enter the plan. */
  entreeDateRegime?: string;
  codeSociete?: string;
}

export function foundEmployee(record: InsuredLookupRecord): FoundEmployee {
  return {
    login: record.loginNelvora,
    idFirme: record.idFirme,
    civility: record.siglePpt,
    firstname: record.prenom,
    lastname: record.nomMarital || record.nomPatronyme,
    socialSecurityNumber: record.numMtc,
    birthdate: record.dateNaissance,
    birthdateFormatted: record.dateNaissance ? formatDate(record.dateNaissance) : '',
    address: {
      ...splitStreetLine(record.voie),
      street2: record.mensup,
      label: record.cplid,
      city: record.bureauDistributeur,
      zipcode: record.codePostal,
      country: record.pays,
    },
    product: record.libelleNiveau,
    hierarchy: record.libelleCheminProduit,
    email: record.adresseInet,
    dispense: record.dispense === 'O',
    entreeDateRegime: record.entreeDateRegime,
    codeSociete: record.codeSociete,
  };
}

export function addressLines({ address }: FoundEmployee): string[] {
  const { number, street, street2, label, zipcode, city, country } = address;
  const town = [zipcode, city].filter(Boolean).join(' ');
  return [
    [number, street].filter(Boolean).join(', '),
    street2,
    label,
    [town, country].filter(Boolean).join(', '),
  ].filter((line): line is string => !!line);
}
