/*
 * Builds the form that names the firm, its contact and, for a delegated claim, the payroll
 * manager, and turns its answers into the values to send. Whether the payroll group is asked hangs
 * on `isDelegated` alone.
 */
import { FormBuilder, FormControl, Validators } from '@angular/forms';
import type { HierarchyPathEntry } from '@app/records/company/drh-hierarchy';
import { managerRule, toManagerName } from '@app/records/company/manager-name';
import { ask, shownAnswers } from '@app/ui/forms/ask';
import { emailRule } from '@app/ui/validators/custom-email-validator';
import type { SocieteValues } from '../declaration-sinistre';

const { required, pattern } = Validators;

/**
 * Exactly ten digits, or nothing: Angular's pattern rule lets an empty field pass, so the number
 * stays optional.
 */
const phoneRule = pattern(/^\d{10}$/);

type SocieteFields = ReturnType<typeof societeFields>;

export function societeFields() {
  const builder = new FormBuilder().nonNullable;
  const payrollManager = builder.group({
    gestionnairePaie: ['', [required, managerRule]],
    emailGestionnairePaie: ['', [required, emailRule]],
    telephoneGestionnairePaie: ['', phoneRule],
  });
  // Needed once by hand, as `valueChanges` is silent about the starting value.
  ask(payrollManager, false);
  const isDelegated = builder.control(false);
  isDelegated.valueChanges.subscribe((isAsked) => ask(payrollManager, isAsked));
  return builder.group({
    employer: new FormControl<HierarchyPathEntry | null>(null, required),
    gestionnaireRh: ['', [required, managerRule]],
    emailRh: ['', emailRule],
    telephoneRh: ['', phoneRule],
    isDelegated,
    payrollManager,
  });
}

/** What the form says once every field is right. */
export function readSociete(form: SocieteFields): SocieteValues {
  const { employer, gestionnaireRh, emailRh, telephoneRh, payrollManager } = shownAnswers(form);
  // The cleaned manager's name has to come after the spread group, or the name as typed would win.
  return {
    nomFirmeRh: employer?.name ?? '',
    idFirmeRh: employer?.value ?? '',
    gestionnaireRh: toManagerName(gestionnaireRh),
    emailRh,
    telephoneRh,
    ...payrollManager,
    gestionnairePaie: toManagerName(payrollManager.gestionnairePaie),
  };
}
