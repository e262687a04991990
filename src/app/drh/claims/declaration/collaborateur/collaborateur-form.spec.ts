/*
 * Checks the rules of the employee's fields, then the whole form in the page. The first half fills
 * the fields with a valid employee and changes a few values, to see what is handed over, who
 * counts as somebody else and which fields are refused. The second half plays a search after
 * different beginnings and looks at two things: the street left in the page, and whether person
 * still holds the same object.
 */
import { TestBed } from '@angular/core/testing';
import { ErrorService } from '@app/core/popup/error-service';
import { serviceProviders } from '../../../../../testing/service-providers';
import type { CollaborateurValues } from '../declaration-sinistre';
import { DeclarationSinistreService } from '../declaration-sinistre-service';
import {
  collaborateurFields,
  fillCollaborateur,
  isSomebodyElse,
  readCollaborateur,
} from './collaborateur-fields';
import { CollaborateurForm } from './collaborateur-form';

/**
 * 23 December, as months count from 0. The afternoon hour must not matter to the age limits.
 */
const today = new Date(2026, 11, 23, 15);
const employee = {
  civilite: 'MME',
  nom: '',
  nomPatronymique: 'MARTIN',
  prenom: 'CLAIRE',
  dateNaissance: '1984-05-17',
  matricule: '2840575112034',
  pays: 'FRANCE',
  codePostal: '59000',
  ville: 'LILLE',
  voie: '12 RUE DES ARTISANS',
  residence: '',
  complementAdresse: '',
  situationFamiliale: 'M',
  nombreEnfantsEnCharge: '2',
  matriculeInterne: '2900',
  dateEntreeEntreprise: '2019-09-02',
  // Not offered, but kept.
  categorieSocioProfessionnelle: 'A',
};

/**
 * Both have 13 digits, enough for a search.
 */
const [own, other] = [employee.matricule, '1900559350123'];

/** The form of a found employee, in which these fields were changed. */
function filledFields(corrections: Partial<CollaborateurValues> = {}) {
  const form = collaborateurFields(today);
  fillCollaborateur(form, employee);
  // Passed again because fillCollaborateur empties the entry date when it gets none.
  const { dateEntreeEntreprise } = employee;
  fillCollaborateur(form, { dateEntreeEntreprise, ...corrections });
  return form;
}

it('hands over what it was filled with, the number without its blanks', () => {
  const form = filledFields();
  form.patchValue({ matricule: '2 84 05 75 112 034' });
  expect(form.valid).toBe(true);
  const values = { ...employee, nombreEnfantsEnCharge: 2, scenario: 'FOUND' };
  expect(readCollaborateur(form, 'FOUND')).toEqual(values);
});

it.each([
  ['a corrected number', { matricule: other }, false],
  ['a corrected name', { prenom: 'CLARA', nomPatronymique: 'MARTINS' }, false],
  ['a corrected number and name', { matricule: other, prenom: 'CLARA' }, false],
  [
    'another number, name and birth date',
    { matricule: other, prenom: 'CLARA', dateNaissance: '1990-05-17' },
    true,
  ],
])('takes %s for somebody else: %s', (_what, changes, expected) => {
  // The changes are laid over values already read, so only the named fields differ.
  const former = readCollaborateur(filledFields(), 'NOTFOUND');
  expect(isSomebodyElse(former, { ...former, ...changes })).toBe(expected);
});

/**
 * The number takes its year from the birth date: 2010-12-23 gives 2100575112034. Its month stays
 * 05, which the rules accept, as the case of another birth month shows.
 */
const born = (dateNaissance: string) => ({
  dateNaissance,
  matricule: `2${dateNaissance.slice(2, 4)}0575112034`,
  dateEntreeEntreprise: '2026-12-23',
});

// Each case names the fields it must make invalid, and no others may be. Without a civility only
// that field is refused, since the number cannot then be held against its person.
it.each<[string, Partial<CollaborateurValues>, string[]]>([
  ['16 years old today', born('2010-12-23'), []],
  ['16 years old tomorrow', born('2010-12-24'), ['dateNaissance']],
  ['100 years old tomorrow', born('1926-12-24'), []],
  ['100 years old today', born('1926-12-23'), ['dateNaissance']],
  ['another birth month', { matricule: '2841375112034' }, []],
  ['a Corsican department', { matricule: '284052b112034' }, []],
  ['another birth year', { matricule: '2850575112034' }, ['matricule']],
  ['another civility', { civilite: 'M' }, ['matricule']],
  ['a number too short', { matricule: '284057511203' }, ['matricule']],
  ['no number', { matricule: '' }, ['matricule']],
  ['no civility', { civilite: '' }, ['civilite']],
  ['entry on the birth date', { dateEntreeEntreprise: '1984-05-17' }, []],
  ['entry before the birth date', { dateEntreeEntreprise: '1984-05-16' }, ['dateEntreeEntreprise']],
  ['entry tomorrow', { dateEntreeEntreprise: '2026-12-24' }, ['dateEntreeEntreprise']],
])('judges %s', (_case, corrections, refused) => {
  const { controls } = filledFields(corrections);
  const names = Object.entries(controls).flatMap(([name, { invalid }]) => (invalid ? [name] : []));
  expect(names).toEqual(refused);
});

/**
 * The known employee has a street alone, enough to tell whether the answer has filled the form.
 */
const answers = {
  known: { success: true, data: { voie: 'OF THE ANSWER' } },
  unknown: { success: true, data: null },
  failed: { success: false, data: {} },
};

// The columns are the beginning, the number searched, the answer, the street then shown and whose
// it is. An undefined street means that the field is gone: after a failed search for another
// number, somebody found no longer stands there.
it.each([
  ['typed in', own, 'failed', 'TYPED', 'the same'],
  ['typed in', own, 'unknown', 'TYPED', 'the same'],
  ['typed in', own, 'known', 'OF THE ANSWER', 'the same'],
  ['typed in', other, 'failed', 'TYPED', 'the same'],
  ['typed in', other, 'unknown', '', 'another'],
  ['typed in', other, 'known', 'OF THE ANSWER', 'another'],
  ['typed in and confirmed', other, 'unknown', 'TYPED', 'the same'],
  ['typed in and confirmed', other, 'known', 'OF THE ANSWER', 'another'],
  ['typed in without number', other, 'unknown', 'TYPED', 'the same'],
  ['typed in without number', other, 'known', 'OF THE ANSWER', 'another'],
  ['typed in before the answer', own, 'known', 'TYPED', 'another'],
  ['found', own, 'failed', 'TYPED', 'the same'],
  ['found', own, 'known', 'OF THE ANSWER', 'the same'],
  ['found', other, 'failed', undefined, 'the same'],
  ['found', other, 'unknown', '', 'another'],
] as const)(
  'after somebody %s, a search for %s that is %s shows the street "%s" of %s person',
  async (former, number, answer, street, person) => {
    const getSituationFraisDeSante = vi.fn().mockResolvedValue(answers[answer]);
    const isDone = ({ success }: { success: boolean }) => success;
    TestBed.configureTestingModule({
      providers: [
        serviceProviders,
        { provide: DeclarationSinistreService, useValue: { getSituationFraisDeSante } },
        { provide: ErrorService, useValue: { isDone } },
      ],
    });
    const fixture = TestBed.createComponent(CollaborateurForm);
    await fixture.whenStable();
    const page: HTMLElement = fixture.nativeElement;
    const field = (name: string) =>
      page.querySelector<HTMLInputElement>(`[formControlName=${name}]`);
    // Setting a value by script fires no event, and the form control learns of it only through
    // "input".
    const fill = (name: string, text: string) => {
      field(name)!.value = text;
      field(name)!.dispatchEvent(new Event('input'));
    };
    const search = async (searched: string, isConfirmed = false) => {
      fill('rechercheSalarie', searched);
      // The first form is the search, the second the person's fields. Sending the second with an
      // unanswered number has to search as well, but as a correction, which keeps what was typed
      // if the number is unknown.
      page.querySelectorAll('form')[isConfirmed ? 1 : 0].dispatchEvent(new Event('submit'));
      // Lets the promises already settled run on before the page is waited for.
      await new Promise((done) => setTimeout(done));
      await fixture.whenStable();
    };
    // The street can be filled only once the click has brought up the fields.
    const typeIn = async () => {
      page.querySelector<HTMLElement>('.btn-link')!.click();
      await fixture.whenStable();
      fill('voie', 'TYPED');
    };
    if (former === 'found') {
      // Holds for the first search only; the next one gets the answer of the row.
      getSituationFraisDeSante.mockResolvedValueOnce(answers.known);
      await search(own);
      fill('voie', 'TYPED');
    } else if (former === 'typed in before the answer') {
      // Typing in starts while the search is still running. It empties the searched number, so the
      // late answer is dropped and "TYPED" stays.
      getSituationFraisDeSante.mockImplementationOnce(async () => {
        await typeIn();
        return answers[answer];
      });
    } else await typeIn();
    const isConfirmed = former === 'typed in and confirmed';
    // Filled after typeIn, as choosing to type in resets the form. The row without number skips
    // this, so an unknown answer has no former number to compare with and keeps the street.
    if (isConfirmed || former === 'typed in') fill('matricule', own);

    const before = fixture.componentInstance.person();
    await search(number, isConfirmed);
    expect(field('voie')?.value).toBe(street);
    // Every person is an empty object, so only identity tells a new one from the former.
    expect(fixture.componentInstance.person() === before).toBe(person === 'the same');
  },
);
