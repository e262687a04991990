import { Directive } from '@angular/core';
import type { Validator, ValidatorFn } from '@angular/forms';
import { isValidDate, isoDay } from '@app/core/reference/dates';
import { failure } from '@app/core/reference/failure';
import { isPickedDay } from './parse-date-value';
import { provideRule } from './provide-rule';

/** Whether the text ("DD/MM/YYYY" or "YYYY-MM-DD") is a real day before today, in 1900 or later. */
export function isBirthdate(text: string, today = new Date()): boolean {
  const parts = text.includes('/') ? text.split('/') : text.split('-').reverse();
  return isValidDate(parts.join('').slice(0, 8), true, today);
}

export function makeBirthdateValidator(): ValidatorFn {
  return ({ value }) =>
    !value || isBirthdate(isPickedDay(value) ? isoDay(value) : String(value))
      ? null
      : failure('birthdateValidator');
}

@Directive({
  selector: '[customBirthdate]',
  providers: [provideRule(() => CustomBirthdate)],
})
export class CustomBirthdate implements Validator {
  readonly validate = makeBirthdateValidator();
}
