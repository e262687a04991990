import { Directive } from '@angular/core';
import type { Validator, ValidatorFn } from '@angular/forms';
import { failure } from '@app/core/reference/failure';
import { provideRule } from './provide-rule';

/** Unaccented letters, apostrophe, hyphen and space: what the back office takes as a name. */
export const stringAlphaRule: ValidatorFn = ({ value }) =>
  /^[a-zA-Z'\- ]*$/.test(value ?? '') ? null : failure('customStringAlphaValidator');

@Directive({
  selector: '[customStringAlpha]',
  providers: [provideRule(() => CustomStringAlpha)],
})
export class CustomStringAlpha implements Validator {
  readonly validate = stringAlphaRule;
}
