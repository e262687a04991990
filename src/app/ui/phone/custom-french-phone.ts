import { Directive, input } from '@angular/core';
import type { AbstractControl, Validator } from '@angular/forms';
import { provideRule } from '../validators/provide-rule';
import { makeFrenchPhoneValidator } from './phone-rules';

@Directive({
  selector: '[customFrenchPhone]',
  providers: [provideRule(() => CustomFrenchPhone)],
})
export class CustomFrenchPhone implements Validator {
  readonly phoneRequired = input(true);

  validate(control: AbstractControl) {
    return makeFrenchPhoneValidator(this.phoneRequired())(control);
  }
}
