import { Directive } from '@angular/core';
import type { Validator, ValidatorFn } from '@angular/forms';
import { provideRule } from './provide-rule';

/** Refuses À to ú; the back office bears the accented letters beyond. */
export const withoutAccentRule: ValidatorFn = ({ value }) =>
  /[\u00c0-\u00fa]/.test(value ?? '') ? { customWithoutAccentValidator: { value: false } } : null;

@Directive({
  selector: '[customWithoutAccentValidator]',
  providers: [provideRule(() => CustomWithoutAccentValidator)],
})
export class CustomWithoutAccentValidator implements Validator {
  readonly validate = withoutAccentRule;
}
