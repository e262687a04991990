/*
 * Supplies the date picker's weekday, month and week labels out of `DatepickerLabels`. The label
 * methods share one private lookup that asks the translation service at each call, so a language
 * switch needs no new instance, whereas the button texts are settled in the constructor.
 */
import { Injectable, inject } from '@angular/core';
import { loadTranslations } from '@angular/localize';
import { NgbDatepickerI18n, type NgbDateStruct } from '@ng-bootstrap/ng-bootstrap/datepicker';
import { TranslateService } from '@ngx-translate/core';
import { DatepickerLabels, frenchButtons } from './datepicker-labels';

/** The picker's labels in the current language, looked up at every redraw. */
@Injectable()
export class AppDatepickerI18n extends NgbDatepickerI18n {
  private readonly translate = inject(TranslateService);

  constructor() {
    super();
    // Buttons are named once, when the first picker opens.
    if (this.labels() === DatepickerLabels.fr) loadTranslations(frenchButtons);
  }

  getWeekdayLabel(weekday: number): string {
    // The picker counts weekdays from 1 for Monday: 7 reads index 6, 'Di' or 'Su'.
    return this.labels().weekdays[weekday - 1];
  }

  override getWeekLabel(): string {
    return this.labels().week;
  }

  getMonthShortName(month: number): string {
    return this.labels().months[month - 1];
  }

  getMonthFullName(month: number): string {
    return this.getMonthShortName(month);
  }

  getDayAriaLabel({ day, month, year }: NgbDateStruct): string {
    return `${day}-${month}-${year}`;
  }

  private labels() {
    // Whatever is not exactly 'en' gets French, also when no language is set yet.
    return this.translate.getCurrentLang() === 'en' ? DatepickerLabels.en : DatepickerLabels.fr;
  }
}
