/*
 * Checks a zip code in one of two ways: exactly five digits for France, a looser format for any
 * other country.
 */
import type { ValidatorFn } from '@angular/forms';
import { AppConstants } from '@app/core/reference/app-constants';
import { failure } from '@app/core/reference/failure';
import { stripSpaces } from '@app/core/reference/strip-spaces';

/**
 * The `country` control may hold either form.
 */
const france: string[] = [AppConstants.COUNTRY_SLUG_FR, AppConstants.COUNTRY_CODE_FR];

/** A zip code of the country in the sibling control `country`; without one, of France. */
export function makeZipcodeValidator(): ValidatorFn {
  return ({ value, parent }) => {
    if (value == null) return null;
    const country = parent?.get('country')?.value || AppConstants.COUNTRY_SLUG_FR;
    if (france.includes(country)) {
      return /^\d{5}$/.test(value) ? null : failure('zipcodeFrValidator');
    }
    // One to ten word characters or hyphens once spaces are gone, with one hyphen at most: "SW1A
    // 1AA" passes, "1-2-3" does not.
    const isCode = /^[\w-]{1,10}$/.test(stripSpaces(value)) && !/-.*-/.test(value);
    return isCode ? null : failure('zipcodeValidator');
  };
}
