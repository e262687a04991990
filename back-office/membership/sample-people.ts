/*
 * Provides sample accounts of invited employees, each paired with the invitation its enrolment is
 * built from. invited takes login and password from the first person, so the insured must lead the
 * list. Of its last argument, companyId and approvedByHr go to the enrolment, and the rest
 * overrides the account's fields.
 */
import type { Account, Invitation, Sample } from '../accounts.ts';
import { companies } from '../drh/companies.ts';
import { claire, julien, martinChildren } from '../employeeArea/sample-people.ts';
import { type Person, child, person } from '../people.ts';

/** Invited employees sign in with their social-security number and their birth date. */
export function invited(
  loginN9: string,
  people: [Person, ...Person[]],
  savedStep: number,
  shows: string,
  { companyId, approvedByHr, ...differences }: Partial<Account & Invitation> = {},
): Sample {
  // The login is also the key of the enrolment record, which is how the two find each other.
  const [{ inseeNumber: login, birthdate: password }] = people;
  // Turns the stored date into the order in which it is typed: 1983-10-05 becomes 05101983.
  const typed = password.split('-').reverse().join('');
  return {
    account: {
      login,
      loginN9,
      shows: `${shows}; type ${typed} as password`,
      password,
      spaces: ['enrolment'],
      ...differences,
    },
    enrolment: { people, savedStep, companyId, approvedByHr },
  };
}

/**
 * Named apart from the list because their children are built from them.
 */
const karim = person('KARIM HADDAD', 'M', '1983-10-05', '69123', '311');
const olivier = person('OLIVIER PETIT', 'M', '1978-03-14', '13055', '142');
/** Of age on the last day of this year. */
const nearlyOfAge = `${new Date().getFullYear() - 18}-12-31`;

/**
 * The number after the people is the saved step and decides how full the record is: 0 has no
 * product yet, 1 and 2 have one, and 4 has the bank accounts too. The twins share a birth date, so
 * a date can't identify a child.
 */
export const invitedEmployees = [
  invited(
    '004500001',
    [person('INES CARON', 'F', '1997-08-15', '35238', '047')],
    0,
    'an enrolment not begun yet',
  ),
  invited(
    '004500002',
    [julien, { ...claire, situation: 'C' }, ...martinChildren(julien)],
    2,
    'an enrolment halfway: Claire’s partner',
  ),
  invited(
    '004500003',
    [person('ELSA LAMBERT', 'F', '1988-02-26', '59350', '112')],
    4,
    'an enrolment ready to be validated',
  ),
  invited(
    '004500004',
    [person('ALICE MOREAU', 'F', '1986-04-11', '75112', '209')],
    0,
    'an enrolment in the expatriate edition',
    { benefits: true, companyId: companies[2].id },
  ),
  invited(
    '004500005',
    [person('BRUNO FAURE', 'M', '1979-12-03', '44109', '118')],
    0,
    'a company whose enrolment is closed',
    { companyId: '0000000000' },
  ),
  invited(
    '004500006',
    [
      karim,
      child('SAMY', nearlyOfAge, karim),
      child('LINA', '2016-05-09', karim),
      child('NOUR', '2016-05-09', karim),
    ],
    1,
    'an enrolment with twins and a child of 17, which HR approves',
    { approvedByHr: true },
  ),
  invited(
    '004500010',
    [
      olivier,
      person('SOPHIE PETIT', 'F', '1980-06-21', '06088', '203', 'C'),
      child('LUCAS', '2009-01-30', olivier),
      child('THEO', '2013-11-12', olivier),
    ],
    4,
    'an enrolment of a family ready to be validated, with documents to hand in',
  ),
];
