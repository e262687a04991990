import { Directive, input } from '@angular/core';
import type { AbstractControl, Validator } from '@angular/forms';
import { failure } from '@app/core/reference/failure';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { provideRule } from '../validators/provide-rule';

/** A French number has ten digits and begins with 0; one that may be left out is not examined. */
@Directive({
  selector: '[customFrenchPhone]',
  providers: [provideRule(() => CustomFrenchPhone)],
})
export class CustomFrenchPhone implements Validator {
  readonly phoneRequired = input(true);

  validate({ value }: AbstractControl) {
    const isRight = !this.phoneRequired() || /^0\d{9}$/.test(stripSpaces(value));
    return isRight ? null : failure('frenchPhoneValidator');
  }
}
