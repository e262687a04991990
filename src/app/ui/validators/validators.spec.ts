/*
 * Pins how the form validators judge text, passwords, email confirmations and dates. A value goes
 * into a fresh control and the rule's result is compared with null, Angular's sign for a valid
 * value, or with the exact error object where the kind of fault matters. The confirmation test
 * needs a group, because its rule reads a sibling field.
 */
import { FormControl, FormGroup, type ValidatorFn } from '@angular/forms';
import { makeConfirmEmailValidator } from './confirmation-rules';
import { isBirthdate, makeBirthdateValidator } from './custom-birthdate';
import { makeDateValidator } from './custom-date-validator';
import { requiredTrueRule } from './custom-required-true';
import { stringAlphaRule } from './custom-string-alpha';
import { stringAlphanumericRule } from './custom-string-alphanumeric';
import { withoutAccentRule } from './custom-without-accent-validator';
import { NewPasswordRule, checkNewPassword, passwordCharactersRule } from './new-password-rule';

const passes = (rule: ValidatorFn, value: unknown) => rule(new FormControl(value)) === null;

describe('text rules', () => {
  it.each([
    [stringAlphaRule, [null, '', '  ', "Anne-Marie d'Arc"], ['Hélène', 'Jean2', 'M. Paul']],
    [stringAlphanumericRule, [null, '', "12 rue de l'Eau"], ['3 allée', '12, rue']],
    [withoutAccentRule, [null, '', 'ü', 'œuf'], ['É', 'ça', 'ú']],
    [requiredTrueRule, ['a', 1], ['', 0, false, null]],
    [
      NewPasswordRule,
      [null, 'Abcdef1!', 'Abcdefg1é!'],
      ['', 'Abcdefg1;', 'abcdefg1!', 'Abcdefgh1!!'],
    ],
    [
      passwordCharactersRule,
      [null, '', "aZ9!@#$%^&*()[]{}-_+~:'<>,./?`|"],
      ['é', 'a b', ';', '\\'],
    ],
  ])('%o', (rule, accepted, refused) => {
    // Filtering, unlike a plain true or false, makes a failing row print the values that were
    // judged wrongly.
    expect(accepted.filter((value) => !passes(rule, value))).toEqual([]);
    expect(refused.filter((value) => passes(rule, value))).toEqual([]);
  });
});

it('ticks the checklist of a new password, nothing of it for an empty one', () => {
  const ticked = (text: string) =>
    Object.entries(checkNewPassword(text)).flatMap(([row, on]) => (on ? [row] : []));
  // One character is under the maximum, so that row is ticked too; eleven characters lose it.
  // Comparing arrays also fixes the order of the rows.
  expect(ticked('a')).toEqual(['verifyMaximum', 'verifyMinuscule']);
  expect(ticked('')).toEqual([]);
  expect(ticked('ABCDEFGH1!!')).not.toContain('verifyMaximum');
});

it('judges a confirmation again when the compared field changes', () => {
  const email = new FormControl('');
  const confirmation = new FormControl('', makeConfirmEmailValidator('email'));
  new FormGroup({ email, confirmation });
  // The rule first ran inside the constructor, when the control had no parent. This is its first
  // run that can find the email field through the group.
  confirmation.setValue('a@b.fr');
  expect(confirmation.errors).toEqual({ customConfirmEmailValidator: { value: false } });
  // Angular revalidates a changed control and its parents, not its siblings, so the confirmation
  // turns valid only because its rule reacts to the email field.
  email.setValue('a@b.fr');
  expect(confirmation.valid).toBe(true);
  email.setValue('c@b.fr');
  expect(confirmation.valid).toBe(false);
});

describe('birth dates', () => {
  it.each([
    ['29/02/2020', true],
    ['2020-02-29', true],
    ['29/02/2021', false],
    ['31/04/1980', false],
    ['31/12/1899', false],
    ['15/03/1aaa', false],
    ['14/05/2024', true],
    ['15/05/2024', false],
    ['16/05/2024', false],
  ])('%s: %s', (text, expected) => {
    // Month 4 is May, so the clock stands at 15 May 2024, 18:00. Midnight of that day is past, yet
    // 15/05/2024 is refused: days are compared, not moments.
    expect(isBirthdate(text, new Date(2024, 4, 15, 18))).toBe(expected);
  });

  it.each([
    [{ year: 1980, month: 3, day: 5 }, true],
    [{ year: 80, month: 3, day: 5 }, false],
    [{ year: 2980, month: 3, day: 5 }, false],
  ])('picked in a calendar, %o: %s', (day, expected) => {
    expect(passes(makeBirthdateValidator(), day)).toBe(expected);
  });

  it('leaves an empty field to the required rule', () => {
    expect(['', null].every((value) => passes(makeBirthdateValidator(), value))).toBe(true);
  });

  it.each([
    ['10/9/85', { date: true }],
    ['12/10/19855', { date: true }],
    ['1984-02-31', { unknownDay: true }],
    ['2984-02-01', { validator: { value: 'birthdateValidator' } }],
  ])('tells what is wrong with %s', (text, expected) => {
    expect(makeBirthdateValidator()(new FormControl(text))).toEqual(expected);
  });
});

describe('dates between bounds', () => {
  // Both bounds are included. The object counts months from 1: 05/03/2020 passes and 04/03/2020
  // gives minDate.
  const rule = makeDateValidator({ year: 2020, month: 3, day: 5 }, '2020-05-01');

  // Half-typed and impossible dates can get null here. The last row is the upper bound's own day
  // at 01:00, refused because a Date keeps its hour.
  it.each([
    ['', null],
    ['12/05/20', null],
    [{ year: 202, month: 1, day: 1 }, null],
    ['jj/mm/aaaa', 'date'],
    ['05/03/2020', null],
    ['04/03/2020', 'minDate'],
    [{ year: 2020, month: 3, day: 4 }, 'minDate'],
    ['31/04/2020', null],
    ['2020-05-02', 'maxDate'],
    [new Date(2020, 4, 1, 1), 'maxDate'],
  ])('%o: %s', (value, expected) => {
    expect(rule(new FormControl(value))).toEqual(expected && { [expected]: true });
  });

  it('sets no limit without a bound', () => {
    expect(passes(makeDateValidator('', null), '01/01/1700')).toBe(true);
  });
});
