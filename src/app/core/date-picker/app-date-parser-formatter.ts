import { Injectable } from '@angular/core';
import { NgbDateParserFormatter, type NgbDateStruct } from '@ng-bootstrap/ng-bootstrap/datepicker';

/** Dates are typed and shown as "DD/MM/YYYY", whatever the language. */
@Injectable()
export class AppDateParserFormatter extends NgbDateParserFormatter {
  /** The day as typed, month and year missing while they are; the picker judges whether it exists. */
  parse(text: string | null | undefined): NgbDateStruct | null {
    const parts = (text ?? '').split('/').map((part) => parseInt(part, 10));
    if (parts.length > 3 || parts.some((part) => Number.isNaN(part))) return null;
    const [day, month, year] = parts;
    return { day, month, year };
  }

  format(date: NgbDateStruct | null): string {
    return date ? `${twoDigits(date.day)}/${twoDigits(date.month)}/${date.year ?? ''}` : '';
  }
}

function twoDigits(part: number): string {
  return Number.isInteger(part) ? String(part).padStart(2, '0').slice(-2) : '';
}
