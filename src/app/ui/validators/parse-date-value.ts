import type { PickedDay } from '@app/core/reference/dates';

/** A date as fields hold it: picked, typed as "DD/MM/YYYY", or "YYYY-MM-DD" from a native field. */
export type DateValue = Date | PickedDay | string | null | undefined;

export function isPickedDay(value: unknown): value is PickedDay {
  return typeof value === 'object' && value !== null && 'year' in value;
}

/** The local date that a field's value names, an overflowing day carried into the next month. */
export function parseDateValue(value: unknown): Date | null {
  const date = readDate(value);
  return date && !isNaN(date.getTime()) ? date : null;
}

function readDate(value: unknown): Date | null {
  if (value instanceof Date) return value;
  if (isPickedDay(value)) return new Date(value.year, value.month - 1, value.day);
  if (typeof value !== 'string') return null;
  const isIso = /^\d{4}-(0[1-9]|1[012])-(0[1-9]|[12]\d|3[01])$/.test(value);
  const [day, month, year] = isIso ? value.split('-').reverse() : value.split('/');
  return new Date(Number(year), Number(month) - 1, Number(day));
}
