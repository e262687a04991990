/*
 * Builds a rule that keeps a date between two optional bounds, with a directive that takes them
 * from its inputs. Value and bounds go through the same parser, so each may have any form of
 * `DateValue`.
 */
import { Directive, input } from '@angular/core';
import type { AbstractControl, Validator, ValidatorFn } from '@angular/forms';
import { type DateValue, isPickedDay, parseDateValue } from './parse-date-value';
import { provideRule } from './provide-rule';

/**
 * A date between two bounds, both allowed. Instants are compared: give bounds at local midnight,
 * never a bare "now".
 */
export function makeDateValidator(minDate?: DateValue, maxDate?: DateValue): ValidatorFn {
  return ({ value }) => {
    // No error while someone is typing: "12/05/19" has 8 characters and waits for 10.
    if (!value || isUnfinished(value)) return null;
    const date = parseDateValue(value);
    const earliest = parseDateValue(minDate);
    const latest = parseDateValue(maxDate);
    if (!date) return { date: true };
    // A bound that cannot be read, such as the directive's default empty string, is null here and
    // does not limit anything.
    if (earliest && date < earliest) return { minDate: true };
    if (latest && date > latest) return { maxDate: true };
    return null;
  };
}

function isUnfinished(value: unknown): boolean {
  if (isPickedDay(value)) return String(value.year).length !== 4;
  return typeof value === 'string' && value.length < 10;
}

@Directive({
  selector: '[customDateValidator]',
  providers: [provideRule(() => CustomDateValidator)],
})
export class CustomDateValidator implements Validator {
  readonly min = input<DateValue>('');
  readonly max = input<DateValue>('');

  validate(control: AbstractControl) {
    // Built on each call, so that the current bounds are used.
    return makeDateValidator(this.min(), this.max())(control);
  }
}
