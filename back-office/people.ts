import { frenchIban, inseeNumber } from './tools/identifiers.ts';
import { kept } from './tools/kept.ts';

/**
 * The sample people, all invented. Every area takes names, birth dates, numbers and accounts from
 * here, so that the same family is met everywhere.
 */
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
  inPortability: boolean;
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

const address = (voie: string, codePostal: string, town: string): PostalAddress => ({
  ...noAddress,
  voie,
  codePostal,
  localite: town,
  bureauDistributeur: town,
  pays: 'FRANCE',
});

const person = (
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

const child = (firstname: string, birthdate: string, parent: Person): Person => ({
  firstname,
  lastname: parent.lastname,
  birthdate,
  inseeNumber: parent.inseeNumber,
  situation: 'E',
  teletransmission: parent.teletransmission,
});

/** A family as most of them are; what differs is given. */
function family(
  loginN9: string,
  people: Family['people'],
  email: string,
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
    email,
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
    inPortability: false,
    ...differences,
  };
}

const claire = person('CLAIRE MARTIN', 'F', '1984-05-17', '75112', '034', 'M');
const julien = person('JULIEN MARTIN', 'M', '1982-09-08', '33063', '057', 'M');
const martinChildren = (parent: Person) => [
  child('HUGO', '2014-03-21', parent),
  child('JEANNE', '2018-07-30', parent),
];

function sampleFamilies(): Family[] {
  const nadia = person('NADIA BENALI', 'F', '1990-11-02', '69123', '218');
  return [
    family(
      '004218765',
      [claire, { ...julien, situation: 'C' }, ...martinChildren(claire)],
      'claire.martin@exemple.fr',
      { phone: '33143000000', alertSms: true },
    ),
    family('004300101', [nadia, child('ADAM', '2020-02-14', nadia)], 'nadia.benali@exemple.fr', {
      address: address('8 QUAI SAINT ANTOINE', '69002', 'LYON'),
    }),
    family(
      '004300102',
      [person('PAUL DURAND', 'M', '1975-01-25', '2A004', '301')],
      'paul.durand@exemple.fr',
      { address: address('3 ALLEE DES TANNEURS', '44000', 'NANTES'), mobile: '' },
    ),
    family('000012345', [person('THOMAS PETIT', 'M', '1998-06-11', '59350', '122')], ''),
    family(
      '004300104',
      [person('LEA MOREAU', 'F', '1995-12-03', '33063', '087')],
      'lea.moreau@exemple.fr',
    ),
    family(
      '004300105',
      [person('EMMA WILSON', 'F', '1979-04-19', '99132', '015')],
      'emma.wilson@exemple.com',
      {
        formula: 'Formule Expatrié',
        partnerNetwork: '',
        address: { ...address('27 BAKER STREET', 'NW1 6XE', 'LONDON'), pays: 'GRDE BRETAGNE' },
      },
    ),
    family(
      '004300106',
      [person('KARIM HADDAD', 'M', '1988-08-29', '13055', '406')],
      'karim.haddad@exemple.fr',
      { inPortability: true },
    ),
    family(
      '004300107',
      [person('ANNE ROUSSEL', 'F', '1971-02-07', '35238', '190')],
      'anne.roussel@exemple.fr',
    ),
    family(
      '004300108',
      [person('LOUIS GARNIER', 'M', '1968-10-13', '67482', '233')],
      'louis.garnier@exemple.fr',
    ),
    family(
      '004300109',
      [person('VICTOR GRAND', 'M', '1959-03-03', '75114', '411')],
      'victor.grand@exemple.fr',
      { actsAMonth: 110 },
    ),
  ];
}

// Copied, as some of the people are in an enrolment too and members change their own data.
export const families = kept(() => structuredClone(sampleFamilies()));

/** People invited to enrol, with the last step that each has saved. */
export const invitedPeople: { people: Person[]; savedStep: number }[] = [
  { people: [person('INES CARON', 'F', '1997-08-15', '35238', '047')], savedStep: 0 },
  {
    people: [julien, { ...claire, situation: 'C' }, ...martinChildren(julien)],
    savedStep: 2,
  },
  { people: [person('ELSA LAMBERT', 'F', '1988-02-26', '59350', '112')], savedStep: 4 },
];
