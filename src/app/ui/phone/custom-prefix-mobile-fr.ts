/*
 * A validator for a number control that reads the dialling code from a sibling control and judges
 * the first digits only when that code is the French one and the number is meant to be a mobile.
 */
import { Directive, input } from '@angular/core';
import type { AbstractControl, Validator } from '@angular/forms';
import { AppConstants } from '@app/core/reference/app-constants';
import { failure } from '@app/core/reference/failure';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { isTrue } from '@app/core/reference/values';
import { provideRule } from '../validators/provide-rule';

/** A French mobile number begins with 06, 07 or 09; one with + is no French number. */
@Directive({
  selector: '[customPrefixMobileFr]',
  providers: [provideRule(() => CustomPrefixMobileFr)],
})
export class CustomPrefixMobileFr implements Validator {
  /**
   * Name of the sibling control that holds the dialling code.
   */
  readonly countryInput = input('');
  readonly isMobile = input<boolean | string>(false);

  validate({ value, parent }: AbstractControl) {
    const isFrench = parent?.get(this.countryInput())?.value === AppConstants.PHONE_CODE_FR;
    // The final dot needs one character, so an empty number passes. "0612345678" is stopped by the
    // lookahead and passes; "0144556677" matches and fails.
    return isFrench && isTrue(this.isMobile()) && /^(?!0?[679]|\+)./.test(stripSpaces(value))
      ? failure('prefixMobileFrValidator')
      : null;
  }
}
