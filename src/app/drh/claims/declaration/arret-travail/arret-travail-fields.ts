import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import { getZephDate } from '@app/core/reference/dates';
import type { RenseignementMaintienSalaire } from '../declaration-sinistre';

const { required, min, max } = Validators;
const day = () => new FormControl<DateFieldValue>(null);
const choice = () => new FormControl('', { nonNullable: true, validators: required });

export const mostPeriods = 3;

/** A period in which the firm went on paying the salary. The bounds of its days stand in its template. */
export const periodFields = () =>
  new FormGroup({
    dateDebutPaiementTauxPlein: day(),
    dateFinPaiementTauxPlein: day(),
    dateDebutPaiementTauxPartiel: day(),
    dateFinPaiementTauxPartiel: day(),
    tauxPaiementPartiel: new FormControl<number | null>(null, [min(0), max(999)]),
  });

export type PeriodFields = ReturnType<typeof periodFields>;

/** What is not on the screen at first is disabled. */
export function arretTravailFields() {
  const form = new FormGroup({
    dateArretTravail: new FormControl<DateFieldValue>(null, required),
    origineArret: choice(),
    typeReprise: choice(),
    dateReprise: new FormControl<DateFieldValue>(null, required),
    renseignementsMaintienSalaire: new FormArray([periodFields()]),
  });
  form.controls.dateReprise.disable();
  form.controls.renseignementsMaintienSalaire.disable();
  return form;
}

type ArretTravailFields = ReturnType<typeof arretTravailFields>;

/** Only with such a deductible does it count what the firm went on paying. */
export function askForPeriods({ controls }: ArretTravailFields, isAsked: boolean): void {
  const periods = controls.renseignementsMaintienSalaire;
  if (isAsked) return periods.enable();
  periods.clear();
  periods.push(periodFields());
  periods.disable();
}

/** What is on the screen; disabled fields have no answer. */
export function readArretTravail({ value }: ArretTravailFields) {
  return {
    dateArretTravail: getZephDate(value.dateArretTravail),
    origineArret: value.origineArret ?? '',
    typeReprise: value.typeReprise ?? '',
    dateReprise: getZephDate(value.dateReprise) || null,
    renseignementsMaintienSalaire: (value.renseignementsMaintienSalaire ?? []).map(
      (period): RenseignementMaintienSalaire => ({
        dateDebutPaiementTauxPartiel: getZephDate(period.dateDebutPaiementTauxPartiel) || null,
        dateFinPaiementTauxPartiel: getZephDate(period.dateFinPaiementTauxPartiel) || null,
        dateDebutPaiementTauxPlein: getZephDate(period.dateDebutPaiementTauxPlein) || null,
        dateFinPaiementTauxPlein: getZephDate(period.dateFinPaiementTauxPlein) || null,
        tauxPaiementPartiel: period.tauxPaiementPartiel ?? null,
      }),
    ),
  };
}
