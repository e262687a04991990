import { FormBuilder, FormControl, Validators } from '@angular/forms';
import type { HierarchyPathEntry } from '@app/records/company/drh-hierarchy';
import { managerRule, toManagerName } from '@app/records/company/manager-name';
import { emailRule } from '@app/ui/validators/custom-email-validator';
import type { SocieteValues } from '../declaration-sinistre';

const { required, pattern } = Validators;

const phoneRule = pattern(/^\d{10}$/);

/** Of a claim that is delegated to nobody. */
const noPayrollManager = {
  gestionnairePaie: '',
  emailGestionnairePaie: '',
  telephoneGestionnairePaie: '',
};

type SocieteFields = ReturnType<typeof societeFields>;

export function societeFields() {
  const builder = new FormBuilder().nonNullable;
  const payrollManager = builder.group({
    gestionnairePaie: ['', [required, managerRule]],
    emailGestionnairePaie: ['', [required, emailRule]],
    telephoneGestionnairePaie: ['', phoneRule],
  });
  payrollManager.disable();
  const isDelegated = builder.control(false);
  isDelegated.valueChanges.subscribe((isAsked) => {
    if (!isAsked) return payrollManager.disable();
    payrollManager.enable();
    // Nobody has passed the questions over yet.
    payrollManager.markAsUntouched();
  });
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
  const { employer, gestionnaireRh, emailRh, telephoneRh } = form.getRawValue();
  // A payroll manager named before the choice went back to "no" stays in the form alone.
  const payroll = { ...noPayrollManager, ...form.value.payrollManager };
  return {
    nomFirmeRh: employer?.name ?? '',
    idFirmeRh: employer?.value ?? '',
    gestionnaireRh: toManagerName(gestionnaireRh),
    emailRh,
    telephoneRh,
    ...payroll,
    gestionnairePaie: toManagerName(payroll.gestionnairePaie),
  };
}
