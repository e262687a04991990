/*
 * Rule for a control that must hold a truthy value, with its directive for templates. An empty
 * string fails too, while an empty array or the text "0" passes.
 */
import { Directive } from '@angular/core';
import type { Validator, ValidatorFn } from '@angular/forms';
import { failure } from '@app/core/reference/failure';
import { provideRule } from './provide-rule';

/** Required, where 0 and false count as no choice. */
export const requiredTrueRule: ValidatorFn = ({ value }) => (value ? null : failure('required'));

@Directive({
  selector: '[customRequiredTrue]',
  providers: [provideRule(() => CustomRequiredTrue)],
})
export class CustomRequiredTrue implements Validator {
  readonly validate = requiredTrueRule;
}
