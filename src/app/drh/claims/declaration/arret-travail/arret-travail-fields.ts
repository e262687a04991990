/*
 * Builds the form for a stop of work and turns its answers into the values of a claim. The type of
 * return decides whether its date is asked; the periods of paid salary start unasked and are not
 * switched on here. readArretTravail takes the shown answers and converts their dates, with null
 * for an optional one left empty.
 */
import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import { getZephDate } from '@app/core/reference/dates';
import type { AmountFieldValue } from '@app/ui/forms/amount-field';
import { ask, shownAnswers } from '@app/ui/forms/ask';
import type { RenseignementMaintienSalaire } from '../declaration-sinistre';

const { required, min, max } = Validators;
const day = () => new FormControl<DateFieldValue>(null);
const neededDay = () => new FormControl<DateFieldValue>(null, required);
const choice = () => new FormControl('', { nonNullable: true, validators: required });

export const mostPeriods = 3;

/** A period in which the firm went on paying the salary. The bounds of its days stand in its template. */
export const periodFields = () =>
  new FormGroup({
    dateDebutPaiementTauxPlein: day(),
    dateFinPaiementTauxPlein: day(),
    dateDebutPaiementTauxPartiel: day(),
    dateFinPaiementTauxPartiel: day(),
    tauxPaiementPartiel: new FormControl<AmountFieldValue>(null, [min(0), max(999)]),
  });

export type PeriodFields = ReturnType<typeof periodFields>;

export function arretTravailFields() {
  const [typeReprise, dateReprise] = [choice(), neededDay()];
  // No type is chosen yet, and a required date that is not shown would block the form.
  ask(dateReprise, false);
  // COMPLET and PARTIEL ask for the date, NON_REPRIS drops it again.
  typeReprise.valueChanges.subscribe((type) => ask(dateReprise, type !== 'NON_REPRIS'));
  const periods = new FormArray([periodFields()]);
  ask(periods, false);
  return new FormGroup({
    dateArretTravail: neededDay(),
    origineArret: choice(),
    typeReprise,
    dateReprise,
    renseignementsMaintienSalaire: periods,
  });
}

type ArretTravailFields = ReturnType<typeof arretTravailFields>;

export function readArretTravail(form: ArretTravailFields) {
  // Must give a list for the periods even if they are not asked, as map is called on it without a
  // check.
  const values = shownAnswers(form);
  // The spread comes first so that the converted fields below replace the raw ones; origin and
  // type pass as they are.
  return {
    ...values,
    dateArretTravail: getZephDate(values.dateArretTravail),
    dateReprise: getZephDate(values.dateReprise) || null,
    renseignementsMaintienSalaire: values.renseignementsMaintienSalaire.map(
      (period): RenseignementMaintienSalaire => ({
        dateDebutPaiementTauxPartiel: getZephDate(period.dateDebutPaiementTauxPartiel) || null,
        dateFinPaiementTauxPartiel: getZephDate(period.dateFinPaiementTauxPartiel) || null,
        dateDebutPaiementTauxPlein: getZephDate(period.dateDebutPaiementTauxPlein) || null,
        dateFinPaiementTauxPlein: getZephDate(period.dateFinPaiementTauxPlein) || null,
        tauxPaiementPartiel: period.tauxPaiementPartiel as number | null,
      }),
    ),
  };
}
