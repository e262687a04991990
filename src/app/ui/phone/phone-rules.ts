import type { ValidatorFn } from '@angular/forms';
import { AppConstants } from '@app/core/reference/app-constants';
import { failure } from '@app/core/reference/failure';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { isTrue } from '@app/core/reference/values';

/**
 * A number needs a dialling code, in the sibling control of this name. One that still begins with +
 * or 00 brings a code that is not in the list.
 */
export function makePhoneCountryValidator(countryInput: string): ValidatorFn {
  return ({ value, parent }) => {
    const number = stripSpaces(value);
    const code = parent?.get(countryInput)?.value;
    return !number || (code && !/^(\+|00)/.test(number)) ? null : failure('phoneCountryValidator');
  };
}

/** A French mobile number begins with 06, 07 or 09; one with + is no French number. */
export function makePrefixMobileFrValidator(countryInput: string, isMobile: unknown): ValidatorFn {
  return ({ value, parent }) => {
    const number = stripSpaces(value);
    const isFrench = parent?.get(countryInput)?.value === AppConstants.PHONE_CODE_FR;
    return !number || !isFrench || !isTrue(isMobile) || /^(0?[679]|\+)/.test(number)
      ? null
      : failure('prefixMobileFrValidator');
  };
}

/** A French number has ten digits and begins with 0; one that may be left out is not examined. */
export function makeFrenchPhoneValidator(phoneRequired: boolean): ValidatorFn {
  return ({ value }) =>
    !phoneRequired || /^0\d{9}$/.test(stripSpaces(value)) ? null : failure('frenchPhoneValidator');
}
