/*
 * Decides whether a text is a possible birth date, and offers that rule both as a validator
 * function and as a directive. Both notations are brought to year, month and day before the
 * calendar and the limits are checked.
 */
import { Directive } from '@angular/core';
import type { Validator, ValidatorFn } from '@angular/forms';
import { failure } from './failure';
import { provideRule } from './provide-rule';

/** Whether the text ("DD/MM/YYYY" or "YYYY-MM-DD") is a real day before today, in 1900 or later. */
export function isBirthdate(text: string, today = new Date()): boolean {
  // "31/12/1980" becomes "1980-12-31"; an unfinished date keeps its digits only and fails the next
  // pattern.
  const digits = text.includes('/')
    ? text.replaceAll('/', '').replace(/^(..)(..)(....).*$/, '$3-$2-$1')
    : text;
  const [, year, month, day] = (/^(\d{4})-(\d{2})-(\d{2})$/.exec(digits) ?? []).map(Number);
  // `Date` rolls impossible days over: 31/02/2000 becomes 2 March, whose month and day no longer
  // match what was typed.
  const date = new Date(year, month - 1, day);
  // The start of today, so that today itself is refused whatever the hour.
  const midnight = new Date(today.getFullYear(), today.getMonth(), today.getDate());
  return year >= 1900 && date.getMonth() === month - 1 && date.getDate() === day && date < midnight;
}

export function makeBirthdateValidator(): ValidatorFn {
  // An empty field passes; whether it must be filled is for another rule to say.
  return ({ value }) => (!value || isBirthdate(value) ? null : failure('birthdateValidator'));
}

@Directive({
  selector: '[customBirthdate]',
  providers: [provideRule(() => CustomBirthdate)],
})
export class CustomBirthdate implements Validator {
  readonly validate = makeBirthdateValidator();
}
