/*
 * Checks the parser and the labels through `provideDatePicker`, so the tests cover the wiring to
 * the picker's own tokens as well. Each test starts in French.
 */
import { TestBed } from '@angular/core/testing';
import { NgbDateParserFormatter, NgbDatepickerI18n } from '@ng-bootstrap/ng-bootstrap/datepicker';
import { TranslateService, provideTranslateService } from '@ngx-translate/core';
import { provideDatePicker } from './provide-date-picker';

describe('the date picker', () => {
  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [provideTranslateService({ lang: 'fr' }), provideDatePicker()],
    });
  });

  // `parseInt` skips the spaces, and an empty part becomes NaN, which refuses the whole text: so
  // '' and '5//2024' give null. The 31st of February passes, as the parser judges no day. For
  // '5/3' the year is undefined, which `toEqual` treats as missing.
  it.each([
    ['5/3/2024', { day: 5, month: 3, year: 2024 }],
    [' 05/03/2024 ', { day: 5, month: 3, year: 2024 }],
    ['31/02/25', { day: 31, month: 2, year: 25 }],
    ['5/3', { day: 5, month: 3 }],
    ['5', { day: 5 }],
    ['', null],
    ['5/3/2024/1', null],
    ['a/3/2024', null],
    ['5//2024', null],
  ])('reads "%s"', (text, day) => {
    expect(TestBed.inject(NgbDateParserFormatter).parse(text)).toEqual(day);
  });

  it('writes a day as people here do', () => {
    const formatter = TestBed.inject(NgbDateParserFormatter);
    expect(formatter.format({ day: 5, month: 3, year: 2024 })).toBe('05/03/2024');
    expect(formatter.format(null)).toBe('');
  });

  it('names its buttons in French', () => {
    // Creating the labels is what loads the French button texts; without this line `$localize`
    // could fall back to 'Next month'.
    TestBed.inject(NgbDatepickerI18n);
    expect($localize`:@@ngb.datepicker.next-month:Next month`).toBe('Mois suivant');
  });

  it('follows the language', () => {
    const labels = TestBed.inject(NgbDatepickerI18n);
    const shown = () => [
      labels.getWeekdayLabel(7),
      labels.getMonthShortName(12),
      labels.getMonthFullName(1),
      labels.getWeekLabel(),
    ];
    expect(shown()).toEqual(['Di', 'Décembre', 'Janvier', 'sem']);
    TestBed.inject(TranslateService).use('en');
    // The same instance answers again, so labels kept from the first call would fail here.
    expect(shown()).toEqual(['Su', 'December', 'January', '']);
    expect(labels.getDayAriaLabel({ day: 5, month: 3, year: 2024 })).toBe('5-3-2024');
  });
});
