import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import { getZephDate } from '@app/core/reference/dates';
import {
  type DrhHierarchy,
  type HierarchyPathEntry,
  firmIdOf,
} from '@app/records/company/drh-hierarchy';
import { ask, shownAnswers } from '@app/ui/forms/ask';

const date = () => new FormControl<DateFieldValue>(null, { nonNullable: true });

/** The back office takes no longer name of a company. */
const longestName = 26;

/** Two of its dates are one, shown twice. */
export function presenceForm(company: DrhHierarchy | undefined) {
  const text = (value: string, longest: number) =>
    new FormControl(value, {
      nonNullable: true,
      validators: [Validators.required, Validators.maxLength(longest)],
    });
  const form = new FormGroup({
    entite: text((company?.nom ?? '').slice(0, longestName), longestName),
    label: text('', 20),
    /** At once, or later. */
    treatmentType: new FormControl(true, { nonNullable: true }),
    /** Once, or again and again. */
    treatmentPeriod: new FormControl(false, { nonNullable: true }),
    periodType: new FormControl('', { nonNullable: true, validators: [Validators.required] }),
    startAt: date(),
    triggerAt: date(),
  });
  const { treatmentType, treatmentPeriod, periodType, startAt, triggerAt } = form.controls;
  const askWhen = () => {
    const isLater = !treatmentType.value;
    for (const control of [startAt, triggerAt, treatmentPeriod]) ask(control, isLater);
    ask(periodType, isLater && !treatmentPeriod.value);
  };
  askWhen();
  treatmentType.valueChanges.subscribe(askWhen);
  treatmentPeriod.valueChanges.subscribe(askWhen);
  startAt.valueChanges.subscribe((day) => triggerAt.setValue(day, { emitEvent: false }));
  triggerAt.valueChanges.subscribe((day) => startAt.setValue(day, { emitEvent: false }));
  return form;
}

export type PresenceForm = ReturnType<typeof presenceForm>;

/** The request for a list of the employees and their cover, as the back office takes it. */
export function presenceRequest(
  form: PresenceForm,
  company: DrhHierarchy,
  mail: string,
  level: HierarchyPathEntry | undefined,
) {
  const answers = shownAnswers(form);
  return {
    idHwe: company.id,
    oneShot: String(answers.treatmentType),
    libelle: answers.label,
    datePresence: getZephDate(answers.startAt),
    noeudId: answers.entite,
    mail,
    idFirme: firmIdOf(level),
    // Without a period, the back office draws up a later list once.
    ...(answers.treatmentType
      ? { dateDebut: '', dateFin: '' }
      : { periodicity: answers.periodType }),
  };
}
