import { frenchIban, inseeNumber } from './tools/identifiers.ts';

export interface Person {
  /** In capitals, as the gateway writes it everywhere. */
  firstname: string;
  lastname: string;
  /** "YYYY-MM-DD" */
  birthdate: string;
  /** 13 characters without key; a child has the number of the parent it is attached to. */
  inseeNumber: string;
  /** "C" partner, "E" child; otherwise the insured person's own family situation. */
  situation: string;
  teletransmission: string;
  /** Has no third-party-payment card. */
  withoutCard?: boolean;
  /** Hospitals find out about this person's cover online, and need no fax. */
  isIsante?: boolean;
}

/** Field names as in the gateway's member record. */
export interface PostalAddress {
  voie: string;
  complementAdresse: string;
  mentionSupAdresse: string;
  codePostal: string;
  localite: string;
  bureauDistributeur: string;
  pays: string;
}

export interface Family {
  idAdherent: string;
  loginN9: string;
  /** The signed-in member first. */
  people: [Person, ...Person[]];
  /** "YYYY-MM-DD" */
  contractStart: string;
  formula: string;
  address: PostalAddress;
  secondAddress: PostalAddress;
  email: string;
  mobile: string;
  phone: string;
  alertSms: boolean;
  statementsByMail: boolean;
  refundAccount: {
    iban: string;
    holder: string;
    country: string;
    bank: string;
    bic: string;
    currency: string;
  };
  levyAccount: { iban: string; holder: string };
  /** "1", "2", "3" or "": the partner network of the contract. */
  partnerNetwork: string;
  /** Code of the contract's insurer; "HARMONIE" brings the teleconsultation along. */
  insurer: string;
  /** Has left the contract. */
  struckOff?: boolean;
  inPortability: boolean;
  /** The employer's HR department handles changes of contract and beneficiaries. */
  contractChangesByHr?: boolean;
  /** In the expatriates' social-security fund. */
  isCfe?: boolean;
  /** Status of the answer to a look at the card: 204 while it is being made, 404 when it can't be. */
  cardAnswer?: 204 | 404;
  /** No welcome booklet was written for the contract. */
  withoutBooklet?: boolean;
  /** Identifiers at the job centre, while the member lets us check there. */
  jobCentre?: { login: string; password: string };
  /** How many reimbursements a month, when not as many as the family's size makes likely. */
  actsAMonth?: number;
}

const noAddress: PostalAddress = {
  voie: '',
  complementAdresse: '',
  mentionSupAdresse: '',
  codePostal: '',
  localite: '',
  bureauDistributeur: '',
  pays: '',
};

export const address = (voie: string, codePostal: string, town: string): PostalAddress => ({
  ...noAddress,
  voie,
  codePostal,
  localite: town,
  bureauDistributeur: town,
  pays: 'FRANCE',
});

export const person = (
  names: string,
  sex: 'M' | 'F',
  birthdate: string,
  place: string,
  rank: string,
  situation = 'T',
): Person => {
  const [firstname, lastname] = names.split(' ');
  return {
    firstname,
    lastname,
    birthdate,
    inseeNumber: inseeNumber(sex, birthdate, place, rank),
    situation,
    teletransmission: '5',
  };
};

export const child = (firstname: string, birthdate: string, parent: Person): Person => ({
  firstname,
  lastname: parent.lastname,
  birthdate,
  inseeNumber: parent.inseeNumber,
  situation: 'E',
  teletransmission: parent.teletransmission,
});

/** A member's family as most of them are; what differs is given. */
export function family(
  loginN9: string,
  people: Family['people'],
  differences: Partial<Family> = {},
): Family {
  const [member] = people;
  const holder = `${member.firstname} ${member.lastname}`;
  const iban = frenchIban('30076', '02018', `0000${loginN9.slice(2)}`);
  return {
    idAdherent: `7${loginN9}`,
    loginN9,
    people,
    contractStart: '2019-01-01',
    formula: 'Formule Confort',
    address: address('12 RUE DES LILAS', '75012', 'PARIS'),
    secondAddress: noAddress,
    email: `${member.firstname}.${member.lastname}@exemple.fr`.toLowerCase(),
    mobile: '33612345678',
    phone: '',
    alertSms: false,
    statementsByMail: true,
    refundAccount: {
      iban,
      holder,
      country: 'F',
      bank: 'BANQUE DES TILLEULS',
      bic: 'TILLFRPPXXX',
      currency: 'EUR',
    },
    levyAccount: { iban, holder },
    partnerNetwork: '1',
    insurer: 'HARMONIE',
    inPortability: false,
    ...differences,
  };
}
