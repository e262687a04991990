import { type PickedDay, pickedDay } from '@app/core/reference/dates';

/** A stay can be announced from today on, until the day before the same day of the next month. */
export function entryDays(today = new Date()): { minDate: PickedDay; maxDate: PickedDay } {
  const [year, month, day] = [today.getFullYear(), today.getMonth(), today.getDate()];
  const daysOfNextMonth = new Date(year, month + 2, 0).getDate();
  return {
    minDate: pickedDay(today),
    maxDate: pickedDay(new Date(year, month + 1, Math.min(day, daysOfNextMonth) - 1)),
  };
}
