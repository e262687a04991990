import type { NgbInputDatepicker } from '@ng-bootstrap/ng-bootstrap/datepicker';
import { isoDay } from '@app/core/reference/dates';

/**
 * While another field is wrong, the last day may lie before the first, and the calendar would break. It then goes
 * on without an end, and the field says what is wrong with the day.
 */
export function openCalendar(picker: NgbInputDatepicker): void {
  const { minDate, maxDate } = picker;
  const isPossible = !minDate || !maxDate || isoDay(minDate) <= isoDay(maxDate);
  if (!isPossible) picker.maxDate = undefined!;
  picker.open();
  picker.maxDate = maxDate;
}
