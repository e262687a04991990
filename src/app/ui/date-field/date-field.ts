import {
  Directive,
  ElementRef,
  Injector,
  type OnInit,
  ViewContainerRef,
  afterNextRender,
  inject,
} from '@angular/core';
import type { AbstractControl, ValidationErrors, Validator } from '@angular/forms';
import { NgbDateParserFormatter, NgbInputDatepicker } from '@ng-bootstrap/ng-bootstrap/datepicker';
import { translate } from '@ngx-translate/core';
import { AppDateParserFormatter } from '@app/core/date-picker/app-date-parser-formatter';
import { provideDatePicker } from '@app/core/date-picker/provide-date-picker';
import { PlatformService } from '@app/core/platform/platform-service';
import { isoDay } from '@app/core/reference/dates';
import { makeDateValidator } from '../validators/custom-date-validator';
import { isPickedDay } from '../validators/parse-date-value';
import { provideRule } from '../validators/provide-rule';
import { CalendarButton } from './calendar-button';
import { maskDateField, putDayFirst } from './date-mask';
import { NativeDateFormatter } from './native-date-formatter';
import { openCalendar } from './open-calendar';

/**
 * A date to type or to pick; in the phone application the device's own field. A day before `minDate` or
 * after `maxDate` is refused under these names. The calendar's button comes with it, unless it is `readonly`.
 * The control holds a `PickedDay`, which `getZephDate` writes as "YYYY-MM-DD".
 *
 *     <input quorvaneDateField formControlName="startAt" [minDate]="min" [maxDate]="max" />
 */
@Directive({
  selector: 'input[quorvaneDateField]',
  hostDirectives: [{ directive: NgbInputDatepicker, inputs: ['minDate', 'maxDate'] }],
  providers: [
    provideDatePicker(),
    provideRule(() => DateField),
    {
      provide: NgbDateParserFormatter,
      useFactory: () =>
        inject(PlatformService).isAppMobile()
          ? new NativeDateFormatter()
          : new AppDateParserFormatter(),
    },
  ],
  host: {
    autocomplete: 'off',
    inputmode: 'numeric',
    '[type]': 'isAppMobile ? "date" : "text"',
    '[min]': 'picker.minDate ? isoDay(picker.minDate) : ""',
    '[max]': 'picker.maxDate ? isoDay(picker.maxDate) : ""',
    '[placeholder]': 'placeholder()',
    '(input)': 'validateDatepicker($event)',
    '(blur)': 'completeDate()',
    '(click)': 'getInputDateFocus()',
    '(keydown.tab)': 'picker.close()',
    '(keydown.shift.tab)': 'picker.close()',
  },
})
export class DateField implements OnInit, Validator {
  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly place = inject(ViewContainerRef);
  protected readonly isAppMobile = inject(PlatformService).isAppMobile();
  protected readonly picker = inject(NgbInputDatepicker);
  protected readonly placeholder = translate('jj/mm/aaaa');
  protected readonly isoDay = isoDay;

  constructor() {
    this.picker.outsideDays = 'hidden';
    // The picker would take the focus back from the field that was pressed to close it.
    this.picker.closed.subscribe(() => {
      const focused = this.field.ownerDocument.activeElement;
      this.picker.restoreFocus = focused?.matches(':not(body)')
        ? (focused as HTMLElement)
        : this.field;
    });
  }

  ngOnInit(): void {
    if (!this.field.readOnly)
      this.place.createComponent(CalendarButton, { injector: this.injector });
  }

  /** The picker would take "15/11/26" for a day of the first century. */
  validate(control: AbstractControl): ValidationErrors | null {
    const { value } = control;
    if (isPickedDay(value) && value.year < 1000) return { date: true };
    return makeDateValidator(this.picker.minDate, this.picker.maxDate)(control);
  }

  protected validateDatepicker(event: Event): void {
    if (this.isAppMobile) return;
    maskDateField(this.field, event);
    this.picker.manualDateChange(this.field.value);
    // Whoever typed a whole date needs no calendar over the next field.
    if (/\/\d{4}$/.test(this.field.value)) this.picker.close();
  }

  /** Whoever typed "1/9/2026" or "2026-9-1" sees how it was understood. */
  protected completeDate(): void {
    if (!this.isAppMobile) this.picker.manualDateChange(putDayFirst(this.field.value), true);
  }

  /** The calendar takes the focus when it opens; typing goes on in the field. */
  protected getInputDateFocus(): void {
    if (this.isAppMobile || this.field.readOnly) return;
    openCalendar(this.picker);
    setTimeout(() => {
      if (!this.picker.isOpen()) return;
      afterNextRender({ read: () => this.field.focus() }, { injector: this.injector });
    });
  }
}
