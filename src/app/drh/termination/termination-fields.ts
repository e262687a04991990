/*
 * Builds the form for ending contracts and turns its answers into the record to send. The
 * manager's names go through toManagerName twice, once to fill the form and once for the request,
 * because they can be edited in between. In the contract type and the motif, an empty string
 * stands for a choice not yet made, which the required validators reject.
 */
import { FormArray, FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import { getZephDate } from '@app/core/reference/dates';
import { managerRule, toManagerName } from '@app/records/company/manager-name';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import { shownAnswers } from '@app/ui/forms/ask';
import type { ContractTermination } from '../contract/drh-contract-service';
import type { TerminationMotif } from './termination-dates';

const { required, requiredTrue, maxLength } = Validators;
/**
 * With nonNullable, a reset goes back to the starting value instead of null, so these fields stay
 * strings.
 */
const text = (value = '', ...validators: ValidatorFn[]) =>
  new FormControl(value, { nonNullable: true, validators });

export type ContractType = 'HEALTHCARE_CONTRACT' | 'PENSION_CONTRACT';

/**
 * Gives a new control at each call, so that rows of the contracts array never share a value or an
 * error.
 */
export const contractNumber = () => text('', required);

interface Manager {
  nom?: string;
  prenom?: string;
}

export function terminationFields({ nom = '', prenom = '' }: Manager, companyName: string) {
  return new FormGroup({
    rhLastName: text(toManagerName(nom), required, managerRule),
    rhFirstName: text(toManagerName(prenom), required, managerRule),
    hierarchyName: text(companyName, required),
    hasConfirmedTerminationHabilitations: new FormControl(false, {
      nonNullable: true,
      validators: requiredTrue,
    }),
    contractType: new FormControl<ContractType | ''>('', {
      nonNullable: true,
      validators: required,
    }),
    terminationMotif: new FormControl<TerminationMotif | ''>('', {
      nonNullable: true,
      validators: required,
    }),
    contracts: new FormArray([contractNumber()]),
    terminationWishedDate: new FormControl<DateFieldValue>(null, required),
    comment: new FormControl<string | null>(null, maxLength(200)),
    files: new FormControl<RequestAttachment[]>([], { nonNullable: true }),
  });
}

export type TerminationFields = ReturnType<typeof terminationFields>;

/** The request of a complete form, as the broker's management service takes it. */
export function terminationRequest(form: TerminationFields): ContractTermination {
  const answers = shownAnswers(form);
  // The casts only take the empty string out of the types and check nothing, so the form must be
  // valid before this is called. The files field is not part of this record.
  return {
    rhLastName: toManagerName(answers.rhLastName),
    rhFirstName: toManagerName(answers.rhFirstName),
    hierarchyName: answers.hierarchyName,
    contractType: answers.contractType as ContractType,
    contracts: answers.contracts,
    terminationMotif: answers.terminationMotif as TerminationMotif,
    terminationWishedDate: getZephDate(answers.terminationWishedDate),
    comment: answers.comment,
  };
}
