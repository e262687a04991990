import { Pipe, type PipeTransform } from '@angular/core';
import { type PickedDay, convertInDateObject, pickedDay } from '@app/core/reference/dates';

const earliest = new Date(1900, 0, 1);

/** A day (YYYY-MM-DD) as date fields take it for a bound; an empty one bounds nothing. */
@Pipe({ name: 'dayBound' })
export class DayBound implements PipeTransform {
  transform(day = ''): PickedDay {
    return pickedDay(convertInDateObject(day) || earliest);
  }
}
