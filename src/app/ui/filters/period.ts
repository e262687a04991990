import type { AbstractControl } from '@angular/forms';
import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import { type PickedDay, isoDay, pickedDay } from '@app/core/reference/dates';

/** Days as "YYYY-MM-DD", or empty. */
export interface Period {
  startAt: string;
  endAt: string;
}

/** The days that a period may name: 27 calendar months, the current one included. */
export function periodBounds(today: Date): { min: PickedDay; max: PickedDay } {
  const start = new Date(today.getFullYear(), today.getMonth() - 26, 1);
  return { min: pickedDay(start), max: pickedDay(today) };
}

/** The day in a date field, the empty text when it is empty, nothing while it is being typed. */
export function dayOf(value?: DateFieldValue): string | undefined {
  if (!value) return '';
  return typeof value === 'object' ? isoDay(value) : undefined;
}

/**
 * Whether the days of a search can be read, and follow each other. Without its mistyped day it would find something
 * else, and nothing where the last comes before the first.
 */
export function areReadable(
  startAt: AbstractControl<DateFieldValue>,
  endAt: AbstractControl<DateFieldValue>,
): boolean {
  const [first, last] = [startAt, endAt].map(({ value }) => dayOf(value));
  const isTurned = !!first && !!last && last < first;
  endAt.updateValueAndValidity({ emitEvent: false });
  if (isTurned) endAt.setErrors({ minDate: true });
  if (first === undefined) startAt.markAsTouched();
  if (last === undefined || isTurned) endAt.markAsTouched();
  return first !== undefined && last !== undefined && !isTurned;
}
