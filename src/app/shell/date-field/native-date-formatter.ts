/*
 * Turns the date picker's year, month and day into the "YYYY-MM-DD" text of a native date field
 * and back, with null on one side and the empty text on the other for no date.
 */
import { Injectable } from '@angular/core';
import { NgbDateParserFormatter, type NgbDateStruct } from '@ng-bootstrap/ng-bootstrap/datepicker';

/** "YYYY-MM-DD" */
export function isoDay({ year, month, day }: NgbDateStruct): string {
  return [year, month, day].map((part) => String(part).padStart(2, '0')).join('-');
}

/** Lets the date picker's control work on the device's own date field. */
@Injectable()
export class NativeDateFormatter extends NgbDateParserFormatter {
  override parse(text: string): NgbDateStruct | null {
    const [year, month, day] = text.split('-').map(Number);
    // An empty text splits into a single part, which leaves the day undefined and gives null; so
    // does a day that is 0 or no number.
    return day ? { year, month, day } : null;
  }

  override format(date: NgbDateStruct | null): string {
    return date ? isoDay(date) : '';
  }
}
