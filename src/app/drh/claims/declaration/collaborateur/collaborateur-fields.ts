/*
 * Builds the employee's form with its rules, fills it from a found employee and reads it back as
 * the values of the claim. Some rules look at neighbouring fields: the number is held against
 * civility and birth date, and the entry date against the birth date. The form therefore checks
 * those fields again whenever what they depend on changes. Reading expects a valid form, and its
 * result is what isSomebodyElse compares.
 */
import { FormBuilder, FormControl, type ValidatorFn, Validators } from '@angular/forms';
import { merge } from 'rxjs';
import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import { AppConstants } from '@app/core/reference/app-constants';
import { convertInDateObject, getZephDate, pickedDay } from '@app/core/reference/dates';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { makeDateValidator } from '@app/ui/validators/custom-date-validator';
import { makeSocialSecurityNumberValidator } from '@app/ui/validators/custom-social-security-number';
import { makeSocialSecurityNumberContactValidator } from '@app/ui/validators/custom-social-security-number-contact';
import type { CollaborateurValues, Scenario } from '../declaration-sinistre';
import type { SituationAssure } from '../declaration-sinistre-service';

const { required, maxLength } = Validators;

/** Holds the number against its person, once all is given. */
const ownerRule: ValidatorFn = (control) => {
  // A control has no parent while the group is still being built; the empty object then lets the
  // rule pass.
  const { civilite, dateNaissance }: Partial<CollaborateurValues> =
    control.parent?.getRawValue() ?? {};
  if (!control.value || !civilite || !dateNaissance) return null;
  const isOwner = makeSocialSecurityNumberContactValidator(
    dateNaissance,
    civilite,
    false,
    '',
    true,
  );
  return isOwner(control);
};

type CollaborateurFields = ReturnType<typeof collaborateurFields>;

export function collaborateurFields(today = new Date()) {
  // Leaves out the time of day. On 2026-12-23, yearsAgo(100, 1) is 1926-12-24 and yearsAgo(16) is
  // 2010-12-23, the first and last birth dates allowed. A day past the month's end rolls over into
  // the next month.
  const yearsAgo = (years: number, days = 0) =>
    new Date(today.getFullYear() - years, today.getMonth(), today.getDate() + days);
  const entryRule: ValidatorFn = (control) =>
    makeDateValidator(control.parent?.get('dateNaissance')?.value, yearsAgo(0))(control);

  const form = new FormBuilder().nonNullable.group({
    civilite: ['', required],
    nom: '',
    nomPatronymique: ['', required],
    prenom: ['', required],
    dateNaissance: ['', [required, makeDateValidator(yearsAgo(100, 1), yearsAgo(16))]],
    matricule: ['', [required, makeSocialSecurityNumberValidator(false, true), ownerRule]],
    pays: ['', required],
    codePostal: ['', [required, maxLength(5)]],
    ville: ['', required],
    voie: ['', required],
    residence: '',
    complementAdresse: '',
    situationFamiliale: ['', required],
    nombreEnfantsEnCharge: new FormControl<number | null>(null, required),
    matriculeInterne: '',
    dateEntreeEntreprise: new FormControl<DateFieldValue>(null, [required, entryRule]),
    categorieSocioProfessionnelle: ['', required],
  });
  const { civilite, dateNaissance, matricule, dateEntreeEntreprise } = form.controls;
  // A control is not checked again by itself when a neighbour changes. Without this, a number
  // accepted for one birth date would stay valid for another.
  merge(civilite.valueChanges, dateNaissance.valueChanges).subscribe(() => {
    matricule.updateValueAndValidity();
    dateEntreeEntreprise.updateValueAndValidity();
  });
  return form;
}

/** In France the postcode gives the cities. */
export const isAbroad = ({ controls: { pays } }: CollaborateurFields): boolean =>
  !!pays.value && pays.value !== AppConstants.COUNTRY_SLUG_FR;

export function fillCollaborateur(form: CollaborateurFields, employee: SituationAssure): void {
  const entry = convertInDateObject(employee.dateEntreeEntreprise);
  const { nombreEnfantsEnCharge: children } = employee;
  // What is null is left out, so the form keeps its own value there. The entry date is the
  // exception: it is set each time, and emptied when the employee has none.
  const known = Object.entries(employee).filter(([, value]) => value !== null);
  form.patchValue({
    ...Object.fromEntries(known),
    // The list has numbers: it would stand empty for a text, which would be sent all the same.
    ...(children && { nombreEnfantsEnCharge: Number(children) }),
    dateEntreeEntreprise: entry ? pickedDay(entry) : null,
  });
}

/** A slip in the number is often corrected together with one in a name or in the birth date. */
export function isSomebodyElse(former: CollaborateurValues, values: CollaborateurValues): boolean {
  const differs = (name: keyof CollaborateurValues) => former[name] !== values[name];
  const marks = ['nomPatronymique', 'prenom', 'dateNaissance'] as const;
  // Takes a new number and at least two other changes: number and first name give one mark and
  // still the same person, number, first name and birth date give two and somebody else.
  return differs('matricule') && marks.filter(differs).length > 1;
}

/** What the form says once every field is right. */
export function readCollaborateur(
  form: CollaborateurFields,
  scenario: Scenario,
): CollaborateurValues {
  // Unlike value, getRawValue includes disabled fields.
  const values = form.getRawValue();
  // The number loses its blanks and whatever follows its 13th character. The count of children is
  // taken as given, which holds only after the required rule has passed.
  return {
    ...values,
    scenario,
    matricule: stripSpaces(values.matricule).slice(0, 13),
    nombreEnfantsEnCharge: values.nombreEnfantsEnCharge!,
    dateEntreeEntreprise: getZephDate(values.dateEntreeEntreprise),
  };
}
