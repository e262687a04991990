import { Directive } from '@angular/core';
import { type AbstractControl, type Validator, Validators } from '@angular/forms';
import { stringAlphaRule } from '../validators/custom-string-alpha';
import { provideRule } from '../validators/provide-rule';

const lengthRule = Validators.maxLength(31);

/** The name on a bank account. One that is too long is refused: `maxlength` on the field would cut it unsaid. */
@Directive({ selector: '[holderName]', providers: [provideRule(() => HolderName)] })
export class HolderName implements Validator {
  validate(control: AbstractControl) {
    return lengthRule(control) ?? stringAlphaRule(control);
  }
}
