import { Directive, forwardRef } from '@angular/core';
import {
  DefaultValueAccessor,
  NG_VALUE_ACCESSOR,
  type Validator,
  type ValidatorFn,
} from '@angular/forms';
import { CountryTable } from '@app/core/address/country-table';
import { failure } from '@app/core/reference/failure';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { provideRule } from '../validators/provide-rule';

/** Holds the country letters of a BIC against the sibling control `country`. */
export const bicRule: ValidatorFn = ({ value, parent }) => {
  const country = CountryTable.find(({ code }) => code === parent?.get('country')?.value);
  const letters = country?.regexIban?.slice(0, 2);
  return !value || !letters || value.slice(4, 6).toUpperCase() === letters
    ? null
    : failure('bicValidator');
};

/** A BIC, typed in any way; the control holds it as banks write it. */
@Directive({
  selector: '[customBic]',
  providers: [
    provideRule(() => CustomBic),
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => CustomBic), multi: true },
  ],
})
export class CustomBic extends DefaultValueAccessor implements Validator {
  readonly validate = bicRule;

  override registerOnChange(tell: (bic: string) => object): void {
    super.registerOnChange((text: string) => tell(stripSpaces(text).toUpperCase()));
  }
}
