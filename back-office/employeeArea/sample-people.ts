/*
 * Builds the sample employees: a family made with the helpers of people.ts, paired by member with
 * the account that signs in for it. Each entry of the list is there for what its shows text names,
 * and its overrides bring that about. The two halves are tied by loginN9, through which askForCode
 * finds the mobile number. Flags on the account steer the login routes, while fields of the family
 * steer, among others, the reimbursements invented for it.
 */
import { type Account, type Sample, samplePassword } from '../accounts.ts';
import { type Family, type Person, address, child, family, person } from '../people.ts';
import { isoDate } from '../tools/calendar.ts';

/**
 * The differences are spread last, so they replace the defaults: an entry can sign in with
 * something other than its e-mail address, or have no password. Inside, the parameter family hides
 * the imported function of that name.
 */
const member = (
  family: Family,
  shows: string,
  differences: Partial<Account> = {},
): Sample & { family: Family } => ({
  account: {
    login: family.email,
    loginN9: family.loginN9,
    shows,
    password: samplePassword,
    spaces: ['employee'],
    ...differences,
  },
  family,
});

export const claire = person('CLAIRE MARTIN', 'F', '1984-05-17', '75112', '034', 'M');
/**
 * This record has situation M; the first family below uses a copy with C, which leaves the
 * exported one unchanged.
 */
export const julien = person('JULIEN MARTIN', 'M', '1982-09-08', '33063', '057', 'M');
/**
 * Takes the parent as an argument, so that the same two children can be made for either parent.
 */
export const martinChildren = (parent: Person) => [
  child('HUGO', '2014-03-21', parent),
  child('JEANNE', '2018-07-30', parent),
];
/**
 * Named here because the family below needs the same record twice, as the member and as the parent
 * of the child.
 */
const nadia = person('NADIA BENALI', 'F', '1990-11-02', '69123', '218');
const paul = { ...person('PAUL DURAND', 'M', '1975-01-25', '2A004', '301'), isIsante: true };
const diego = person('DIEGO VIDAL', 'M', '1986-02-27', '99134', '052');
const antoine = person('ANTOINE ROBIN', 'M', '1985-04-04', '59350', '077', 'M');
const oscar = person('OSCAR VIDAL', 'M', '1971-07-12', '44109', '064');
/**
 * inventReimbursements reads the iban of refundAccount without a check, so a family without an
 * account still needs the object.
 */
const noRefundAccount = { iban: '', holder: '', country: '', bank: '', bic: '', currency: '' };

/**
 * Starting from day 1 avoids an overflow: on 31 January, keeping the day would land in March. In
 * December the month index 12 rolls over to January of the next year.
 */
const nextMonth = () => {
  const today = new Date();
  return isoDate(new Date(today.getFullYear(), today.getMonth() + 1, 1));
};

/**
 * Stands first in her family although her situation is C and her partner's is M, so the statements
 * are made out in her name.
 */
const lucie: Person = {
  ...person('LUCIE ROBIN', 'F', '1987-12-19', '33063', '142', 'C'),
  teletransmission: '14',
};

/**
 * The order of people matters: statementPdf takes the first one as the member. loginN9 seeds the
 * invented history, so changing it changes the reimbursements. A country other than FRANCE gives
 * the lines an amount in foreign currency as well. At 110 acts a month, 24 months already hold
 * some 2,640 lines, which keeps the promise of over 2,000. The list is built once, when the module
 * loads, and nextMonth is worked out then.
 */
export const members = [
  member(
    family('004218765', [claire, { ...julien, situation: 'C' }, ...martinChildren(claire)], {
      phone: '33143000000',
      alertSms: true,
    }),
    'a member with partner and children',
  ),
  member(
    family('004300101', [nadia, child('ADAM', '2020-02-14', nadia)], {
      address: address('8 QUAI SAINT ANTOINE', '69002', 'LYON'),
    }),
    'a code by SMS',
    { code: 'SMS' },
  ),
  member(
    family('004300102', [paul], {
      address: address('3 ALLEE DES TANNEURS', '44000', 'NANTES'),
      cardAnswer: 204,
      mobile: '',
    }),
    'a code by e-mail; hospitals find the cover online',
    { code: 'MAIL' },
  ),
  member(
    family('000012345', [person('THOMAS PETIT', 'M', '1998-06-11', '59350', '122')], { email: '' }),
    'a first sign-in with an identifier',
    { login: '000012345' },
  ),
  member(
    family('004300104', [person('LEA MOREAU', 'F', '1995-12-03', '33063', '087')]),
    'an account never activated',
    { neverActivated: true, password: '' },
  ),
  member(
    family('004300105', [person('EMMA WILSON', 'F', '1979-04-19', '99132', '015')], {
      email: 'emma.wilson@exemple.com',
      formula: 'Formule Expatrié',
      partnerNetwork: '',
      insurer: '',
      address: { ...address('27 BAKER STREET', 'NW1 6XE', 'LONDON'), pays: 'GRDE BRETAGNE' },
      secondAddress: address('14 QUAI DE LA FOSSE', '44000', 'NANTES'),
    }),
    'the expatriate edition',
    { benefits: true },
  ),
  member(
    family('004300130', [diego, child('ALMA', '2019-11-08', diego)], {
      formula: 'Formule Expatrié',
      partnerNetwork: '',
      address: { ...address('14 CALLE MAYOR', '28013', 'MADRID'), pays: 'ESPAGNE' },
      isCfe: true,
    }),
    'the expatriate edition, in the expatriates’ social-security fund',
    { benefits: true },
  ),
  member(
    family('004300106', [person('KARIM HADDAD', 'M', '1988-08-29', '13055', '406')], {
      inPortability: true,
    }),
    'a member in portability',
  ),
  member(
    family('004300108', [person('LOUIS GARNIER', 'M', '1968-10-13', '67482', '233')], {
      contractChangesByHr: true,
    }),
    'an account of the older portal; HR handles changes of contract',
    { olderPortal: true },
  ),
  member(
    family('004300109', [person('VICTOR GRAND', 'M', '1959-03-03', '75114', '411')], {
      actsAMonth: 110,
    }),
    'a member with over 2,000 reimbursements',
  ),
  member(
    family('004300110', [lucie, antoine, child('ZOE', '2021-05-06', lucie)]),
    'a partner with a sign-in of her own, whose teletransmission is on its way',
  ),
  member(
    family(
      '004300111',
      [
        {
          ...person('HELENE FAURE', 'F', '1966-09-23', '69123', '340'),
          teletransmission: '1',
          withoutCard: true,
        },
      ],
      {
        address: address('AVENUE DAUMESNIL', '75012', 'PARIS'),
        cardAnswer: 404,
        withoutBooklet: true,
      },
    ),
    'no street number, teletransmission, card or booklet',
  ),
  member(
    family('004300201', [person('SONIA FABRE', 'F', '1983-02-08', '31555', '118')], {
      partnerNetwork: '2',
      insurer: 'AXA',
      cardAnswer: 204,
    }),
    'the second partner network, a card in the making',
  ),
  member(
    family(
      '004300202',
      [{ ...person('MALIK DIALLO', 'M', '1992-10-30', '35238', '221'), withoutCard: true }],
      { partnerNetwork: '3', insurer: 'UNIP' },
    ),
    'the third partner network, a card from the operator',
  ),
  member(
    family('004300203', [oscar], {
      partnerNetwork: '',
      insurer: '',
      cardAnswer: 404,
      struckOff: true,
      refundAccount: noRefundAccount,
      withoutBooklet: true,
    }),
    'a member who left: no network, refund account, card or booklet',
  ),
  member(
    family('004300204', [person('CHLOE BRUN', 'F', '1999-05-25', '67482', '310')], {
      insurer: '',
      contractStart: nextMonth(),
    }),
    'a contract that starts next month',
  ),
];
