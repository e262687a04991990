/*
 * Rule for the format of an e-mail address, with a directive that applies it in templates. An
 * empty value passes, so a mandatory field needs a required rule as well.
 */
import { Directive } from '@angular/core';
import type { Validator, ValidatorFn } from '@angular/forms';
import { isValidEmailAddress } from '@app/core/reference/email-address';
import { failure } from '@app/core/reference/failure';
import { provideRule } from './provide-rule';

export const emailRule: ValidatorFn = ({ value }) =>
  !value || isValidEmailAddress(value) ? null : failure('emailValidator');

@Directive({
  selector: '[customEmailValidator]',
  providers: [provideRule(() => CustomEmailValidator)],
})
export class CustomEmailValidator implements Validator {
  readonly validate = emailRule;
}
