import type { Provider } from '@angular/core';
import { NgbDateParserFormatter, NgbDatepickerI18n } from '@ng-bootstrap/ng-bootstrap/datepicker';
import { AppDateParserFormatter } from './app-date-parser-formatter';
import { AppDatepickerI18n } from './app-datepicker-i18n';

/**
 * For the `providers` of each component that shows a date picker. Provided once for the whole
 * application, it would put the picker's code into the first download of every page.
 */
export function provideDatePicker(): Provider[] {
  return [
    { provide: NgbDateParserFormatter, useClass: AppDateParserFormatter },
    { provide: NgbDatepickerI18n, useClass: AppDatepickerI18n },
  ];
}
