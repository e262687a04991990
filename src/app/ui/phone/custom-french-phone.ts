import { Directive, input } from '@angular/core';
import type { AbstractControl, Validator } from '@angular/forms';
import { failure } from '@app/core/reference/failure';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { provideRule } from '../validators/provide-rule';

/** A French number has ten digits and begins with 0; one that may be left out never has more. */
@Directive({
  selector: '[customFrenchPhone]',
  providers: [provideRule(() => CustomFrenchPhone)],
})
export class CustomFrenchPhone implements Validator {
  readonly phoneRequired = input(true);

  validate({ value }: AbstractControl) {
    const rule = this.phoneRequired() ? /^0\d{9}$/ : /^(0\d{0,9})?$/;
    return rule.test(stripSpaces(value)) ? null : failure('frenchPhoneValidator');
  }
}
