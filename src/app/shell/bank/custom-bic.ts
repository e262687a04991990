/*
 * Offers one rule in two forms: a function for forms built in code, and a directive for templates.
 */
import { Directive } from '@angular/core';
import type { Validator, ValidatorFn } from '@angular/forms';
import { CountryTable } from '@app/core/address/country-table';
import { failure } from '../validators/failure';
import { provideRule } from '../validators/provide-rule';

/** Holds the country letters of a BIC against the sibling control `country`. */
export const bicRule: ValidatorFn = ({ value, parent }) => {
  // If the country's `regexIban` begins with FR, "ABCDFRPP" passes, as its fifth and sixth letters
  // are FR, and "ABCDDEFF" fails. An empty value passes, and so does any value while no country is
  // found.
  const country = CountryTable.find(({ code }) => code === parent?.get('country')?.value);
  const letters = country?.regexIban?.slice(0, 2);
  return !value || !letters || value.slice(4, 6).toUpperCase() === letters
    ? null
    : failure('bicValidator');
};

/**
 * The arrow function puts off reading `CustomBic`, which does not exist yet when the decorator's
 * argument is worked out.
 */
@Directive({
  selector: '[customBic]',
  providers: [provideRule(() => CustomBic)],
})
export class CustomBic implements Validator {
  readonly validate = bicRule;
}
