import type { Sample } from '../accounts.ts';
import { claire, julien, martinChildren } from '../employeeArea/sample-people.ts';
import { type Person, person } from '../people.ts';

/** Invited employees sign in with their social-security number and their birth date. */
export function invited(
  loginN9: string,
  people: [Person, ...Person[]],
  savedStep: number,
  shows: string,
): Sample {
  const [{ inseeNumber: login, birthdate: password }] = people;
  const typed = password.split('-').reverse().join('');
  return {
    account: {
      login,
      loginN9,
      shows: `${shows}; type ${typed} as password`,
      password,
      spaces: ['enrolment'],
    },
    enrolment: { people, savedStep },
  };
}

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
];
