import { Injectable } from '@angular/core';
import { NgbDateParserFormatter, type NgbDateStruct } from '@ng-bootstrap/ng-bootstrap/datepicker';
import { isoDay } from '@app/core/reference/dates';

/** Lets the date picker's control work on the device's own date field. */
@Injectable()
export class NativeDateFormatter extends NgbDateParserFormatter {
  override parse(text: string): NgbDateStruct | null {
    const [year, month, day] = text.split('-').map(Number);
    return day ? { year, month, day } : null;
  }

  override format(date: NgbDateStruct | null): string {
    return date ? isoDay(date) : '';
  }
}
