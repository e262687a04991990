import { invited } from '../membership/sample-people.ts';
import { person } from '../people.ts';

/** They are invited to enrol like the others, and ask for an exemption instead. */
export const exemptedEmployees = [
  invited(
    '004600001',
    [person('HUGUES MASSON', 'M', '1991-04-12', '44109', '163')],
    0,
    'an invited employee who has a cover elsewhere',
  ),
];
