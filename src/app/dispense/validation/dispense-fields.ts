/*
 * Turns an exemption motive into the form that asks for its details. A motive of a type other than
 * D911 and R242 becomes undefined; questionsOf reads the flags of what is left, and dispenseFields
 * uses its answer to decide which controls count. Without a motive no question is asked.
 */
import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import type { DispenseMotif } from '@app/records/exemption/dispense-motif';
import { addressFields } from '@app/ui/address/address-fields';
import { ask } from '@app/ui/forms/ask';

const field = (...validators: ValidatorFn[]) =>
  new FormControl('', { nonNullable: true, validators });

/** The motive, if there is a form for its type. */
export const withForm = (motif?: DispenseMotif) =>
  ['D911', 'R242'].includes(motif?.type ?? '') ? motif : undefined;

/** What a motive asks for. */
export function questionsOf(motif: Partial<DispenseMotif> = {}) {
  // Proof is asked outside D911 alone; company, contract and employee within it. The end of cover
  // follows its own flag for both. D911 with hasCompany and hasAttestation thus yields company
  // true and proof false.
  const isDeclaration = motif.type === 'D911';
  return {
    company: isDeclaration && !!motif.hasCompany,
    contract: isDeclaration && !!motif.hasContract,
    employee: isDeclaration && !!motif.hasOldCompany,
    coverageEnd: !!motif.hasCoverageEnd,
    /** A file, which may be the employer's certificate. */
    proof: !isDeclaration && (!!motif.hasAttestation || !!motif.attachmentLabelList?.length),
  };
}

export type Questions = ReturnType<typeof questionsOf>;

/** The fields of the declaration. */
export function dispenseFields(asked: Questions) {
  const form = new FormGroup({
    company: field(Validators.required),
    contractReference: field(),
    coverageEnd: new FormControl<DateFieldValue>(null, Validators.required),
    employee: new FormGroup({
      name: field(Validators.required),
      address: addressFields(),
    }),
  });
  // The contract reference is not among them: having no validator, it cannot hold the form back.
  for (const name of ['company', 'coverageEnd', 'employee'] as const) {
    ask(form.controls[name], asked[name]);
  }
  return form;
}

export type DispenseFields = ReturnType<typeof dispenseFields>;
