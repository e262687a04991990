/*
 * Validates a birth date, picked or typed, and offers the rule to templates as a directive. Both
 * kinds of value are first turned into text, so that they share one path through `dayOf` and
 * `isBirthdate`.
 */
import { Directive } from '@angular/core';
import type { Validator, ValidatorFn } from '@angular/forms';
import { isValidDate, isoDay, transformDateStringTo } from '@app/core/reference/dates';
import { failure } from '@app/core/reference/failure';
import { noDay, toIsoDay } from '../date-field/date-mask';
import { isPickedDay } from './parse-date-value';
import { provideRule } from './provide-rule';

/**
 * Dates are read in compact form: "1995-05-12" is passed on as "19950512".
 */
const dayOf = (text: string) => transformDateStringTo(toIsoDay(text).replaceAll('-', ''));

/** Whether the text ("DD/MM/YYYY" or "YYYY-MM-DD") is a real day before today, in 1900 or later. */
export const isBirthdate = (text: string, today = new Date()): boolean =>
  isValidDate(dayOf(text), true, today);

export function makeBirthdateValidator(): ValidatorFn {
  return ({ value }) => {
    if (!value) return null;
    const text = isPickedDay(value) ? isoDay(value) : String(value);
    // Text that names no day gets its own error, so `birthdateValidator` is left for days outside
    // the range.
    if (dayOf(text) === 'invalid date') return noDay(text);
    return isBirthdate(text) ? null : failure('birthdateValidator');
  };
}

@Directive({
  selector: '[customBirthdate]',
  providers: [provideRule(() => CustomBirthdate)],
})
export class CustomBirthdate implements Validator {
  readonly validate = makeBirthdateValidator();
}
