import { Directive, input } from '@angular/core';
import type { AbstractControl, Validator } from '@angular/forms';
import { AppConstants } from '@app/core/reference/app-constants';
import { failure } from '@app/core/reference/failure';
import { readNumber } from '@app/core/reference/international-number';
import { isFromAbroad } from '@app/core/reference/phone-number';
import { provideRule } from '../validators/provide-rule';

/** A number needs the dialling code of a country that can have it; the record's own may be as it is. */
@Directive({
  selector: '[customPhoneCountry]',
  providers: [provideRule(() => CustomPhoneCountry)],
})
export class CustomPhoneCountry implements Validator {
  readonly countryInput = input('');

  validate({ value, parent, pristine }: AbstractControl) {
    const country = parent?.get(this.countryInput());
    if (!value?.trim()) return null;
    // Its own code is none that is known.
    if (!country?.value || isFromAbroad(value)) return failure('phoneCountryValidator');
    const isExamined =
      country.value !== AppConstants.PHONE_CODE_FR && !(pristine && country.pristine);
    const isRight = !isExamined || readNumber(value, country.value)?.isValid();
    return isRight ? null : failure('frenchPhoneValidator');
  }
}
