import { splitStreetLine } from '@app/core/reference/street-line';
import type { DrhUserRecord } from './drh-identifiers-change';

export interface DrhAddress {
  number: string;
  street: string;
  /** Complement: building, floor. */
  street2: string;
  /** An additional line. */
  label: string;
  zipcode: string;
  city: string;
  country: string;
}

/** What the profile's form edits. */
export interface DrhProfileForm {
  firstname: string;
  lastname: string;
  email: string;
  phone: string;
  address: DrhAddress;
}

/** The HR manager as the screens know them. */
export interface DrhProfile extends DrhProfileForm {
  loginN9: string;
  /** The login in use. */
  newLogin: string;
  oldLogin: string;
  sigle: string;
  telNumPro: string;
}

export function readProfile(record: DrhUserRecord): DrhProfile {
  const text = (field: string) => (record[field] ?? '') as string;
  return {
    loginN9: record.loginN9,
    newLogin: record.dnewLogin,
    oldLogin: text('oldLogin'),
    sigle: text('sigle'),
    firstname: text('prenom'),
    lastname: text('nom'),
    email: text('mail'),
    phone: text('telNumPrive'),
    telNumPro: text('telNumPro'),
    address: {
      ...splitStreetLine(text('voie')),
      street2: text('cplid'),
      label: text('mentionSupplementaire'),
      zipcode: text('postalCode'),
      city: text('bureauDistributeur'),
      country: text('libellePays'),
    },
  };
}

/** The update that the gateway takes: the form, and what the form does not show as it was just read. */
export function profileUpdate(form: DrhProfileForm, record: DrhUserRecord): object {
  const { sigle, telNumPro, loginN9, oldLogin } = readProfile(record);
  const { address } = form;
  return {
    sigle,
    nom: form.lastname,
    prenom: form.firstname,
    cplid: address.street2,
    voie: `${address.number} ${address.street}`,
    mentionSupplementaire: address.label,
    localite: address.city,
    postalCode: address.zipcode,
    bureauDistributeur: address.city,
    libellePays: address.country,
    telNumPrive: form.phone,
    telNumPro,
    ...('poste' in record && { poste: record['poste'] }),
    mail: form.email,
    oldLoginN9: loginN9,
    oldLoginAN: oldLogin,
    oldLogin70: '',
  };
}
