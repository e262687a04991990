/*
 * Rule that admits unaccented letters, digits, apostrophe, hyphen and space, with its directive
 * for templates. Null, undefined and an empty string pass, as the pattern allows zero characters.
 */
import { Directive } from '@angular/core';
import type { Validator, ValidatorFn } from '@angular/forms';
import { failure } from '@app/core/reference/failure';
import { provideRule } from './provide-rule';

export const stringAlphanumericRule: ValidatorFn = ({ value }) =>
  /^[0-9a-zA-Z'\- ]*$/.test(value ?? '') ? null : failure('customStringAlphanumericValidator');

@Directive({
  selector: '[customStringAlphanumeric]',
  providers: [provideRule(() => CustomStringAlphanumeric)],
})
export class CustomStringAlphanumeric implements Validator {
  readonly validate = stringAlphanumericRule;
}
