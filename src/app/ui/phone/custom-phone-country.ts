import { Directive, input } from '@angular/core';
import type { AbstractControl, Validator } from '@angular/forms';
import { provideRule } from '../validators/provide-rule';
import { makePhoneCountryValidator } from './phone-rules';

@Directive({
  selector: '[customPhoneCountry]',
  providers: [provideRule(() => CustomPhoneCountry)],
})
export class CustomPhoneCountry implements Validator {
  readonly countryInput = input('');

  validate(control: AbstractControl) {
    return makePhoneCountryValidator(this.countryInput())(control);
  }
}
