/*
 * Checks when isSamePerson takes a second request for a correction of the first. Each case changes
 * some facts about one person and leaves the others as they were.
 */
import { type PreAdhesionRequest, isSamePerson } from './pre-adhesion-request';

const lou = {
  prenom: 'Lou',
  nom: 'Dupre',
  idSS: '2940375112246',
  dateNaissance: '1994-03-08',
  email: 'lou@exemple.fr',
};
/**
 * Holds the beneficiary alone, as isSamePerson reads nothing else of a request.
 */
const about = (person: object) => ({ beneficiaires: [person] }) as unknown as PreAdhesionRequest;

// Two facts of three must match: a new number leaves birth date and name, while a namesake keeps
// only the name.
it.each([
  ['has another e-mail and number', { email: 'l.dupre@exemple.fr', idSS: '2940375112247' }, true],
  ['has another name', { nom: 'Dupres' }, true],
  [
    'shares the e-mail of HR',
    { prenom: 'Anna', nom: 'Moreau', idSS: '2900575112034', dateNaissance: '1990-05-12' },
    false,
  ],
  ['is a namesake', { idSS: '2800275112034', dateNaissance: '1980-02-02' }, false],
])('whoever %s: still the same person is %s', (_, change, expected) => {
  expect(isSamePerson(about(lou), about({ ...lou, ...change }))).toBe(expected);
});

it('takes nobody for a namesake without a number either', () => {
  // Without numbers the e-mail addresses are compared, and they differ here as well.
  const first = { ...lou, idSS: '' };
  const other = { ...first, dateNaissance: '1980-02-02', email: 'autre@exemple.fr' };
  expect(isSamePerson(about(first), about(other))).toBe(false);
});
