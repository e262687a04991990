import { Directive, input } from '@angular/core';
import type { AbstractControl, Validator } from '@angular/forms';
import { provideRule } from '../validators/provide-rule';
import { makePrefixMobileFrValidator } from './phone-rules';

@Directive({
  selector: '[customPrefixMobileFr]',
  providers: [provideRule(() => CustomPrefixMobileFr)],
})
export class CustomPrefixMobileFr implements Validator {
  readonly countryInput = input('');
  readonly isMobile = input<boolean | string>(false);

  validate(control: AbstractControl) {
    return makePrefixMobileFrValidator(this.countryInput(), this.isMobile())(control);
  }
}
