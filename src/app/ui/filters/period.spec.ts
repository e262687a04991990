/*
 * Checks the earliest day that a filter may name, how the value of a date field becomes a day, and
 * when two days can be searched together.
 */
import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import { FormControl } from '@angular/forms';
import { areReadable, dayOf, periodBounds } from './period';

// From March 2024, 26 months back is January 2022: 12 + 12 + 3 = 27 months with the current one.
// Months count from 1 in the result, but from 0 in `Date`.
it.each([
  [new Date(2024, 2, 31), { year: 2022, month: 1, day: 1 }],
  [new Date(2024, 0, 15), { year: 2021, month: 11, day: 1 }],
  [new Date(2024, 1, 29), { year: 2021, month: 12, day: 1 }],
  [new Date(2024, 11, 1), { year: 2022, month: 10, day: 1 }],
])('on %s, history begins on %o', (today, min) => {
  expect(periodBounds(today).min).toEqual(min);
});

it.each([
  [{ year: 2024, month: 3, day: 5 }, '2024-03-05'],
  ['', ''],
  [null, ''],
  ['12/03/', undefined],
  ['12/03/20', undefined],
])('a field with %o gives %s', (value, day) => {
  expect(dayOf(value)).toBe(day);
});

const day = (number: number) => ({ year: 2026, month: 11, day: number });

it('asks for whole days that follow each other, until one of them is corrected', () => {
  const startAt = new FormControl<DateFieldValue>(day(15));
  const endAt = new FormControl<DateFieldValue>(day(1));
  expect(areReadable(startAt, endAt)).toBe(false);
  expect([endAt.errors, endAt.touched]).toEqual([{ minDate: true }, true]);
  // Both ends may be the same day. `endAt` did not change, so its error goes only because
  // `areReadable` validates it again.
  startAt.setValue(day(1));
  expect([areReadable(startAt, endAt), endAt.errors]).toEqual([true, null]);
  endAt.setValue('12/03/');
  expect(areReadable(startAt, endAt)).toBe(false);
});
