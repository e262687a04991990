/*
 * Validates the format of a social-security number and, unless told otherwise, the key behind it.
 * Spaces are dropped first; then the leading 13 characters are matched against a pattern, and the
 * rest against the key computed from them.
 */
import { Directive, input } from '@angular/core';
import type { AbstractControl, Validator, ValidatorFn } from '@angular/forms';
import {
  SocialSecurityNumberLaxPattern,
  SocialSecurityNumberPattern,
} from '@app/core/reference/app-constants';
import { failure } from '@app/core/reference/failure';
import { keyOf } from '@app/core/reference/social-security-number';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { provideRule } from './provide-rule';

/** Whether the text is a social-security number without its key, any month allowed when lax. */
export function isValidNirFormat(text: string | null | undefined, looseMonth = false): boolean {
  const pattern = looseMonth ? SocialSecurityNumberLaxPattern : SocialSecurityNumberPattern;
  return !!text && pattern.test(text);
}

export function makeSocialSecurityNumberValidator(withKey = true, looseMonth = false): ValidatorFn {
  return ({ value }) => {
    // Only null and undefined pass as not filled in; an empty string fails the format.
    if (value == null) return null;
    const compact = stripSpaces(value);
    const number = compact.slice(0, 13);
    // The format is tested first, so `keyOf` gets only well-formed numbers. A key of 7 must be
    // written "07", and an extra digit fails. Without the key, whatever follows the 13 characters
    // is ignored.
    const isValid =
      isValidNirFormat(number, looseMonth) &&
      (!withKey || compact.slice(13) === String(keyOf(number)).padStart(2, '0'));
    return isValid ? null : failure('socialSecurityNumberValidator');
  };
}

@Directive({
  selector: '[customSocialSecurityNumber]',
  providers: [provideRule(() => CustomSocialSecurityNumber)],
})
export class CustomSocialSecurityNumber implements Validator {
  readonly withKeyControl = input(true);

  validate(control: AbstractControl) {
    return makeSocialSecurityNumberValidator(this.withKeyControl())(control);
  }
}
