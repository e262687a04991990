import { Directive, ElementRef, Injector, afterNextRender, inject } from '@angular/core';
import {
  NgbDateParserFormatter,
  type NgbDateStruct,
  NgbInputDatepicker,
} from '@ng-bootstrap/ng-bootstrap/datepicker';
import { translate } from '@ngx-translate/core';
import { AppDateParserFormatter } from '@app/core/date-picker/app-date-parser-formatter';
import { provideDatePicker } from '@app/core/date-picker/provide-date-picker';
import { PlatformService } from '@app/core/platform/platform-service';
import { maskDate } from './date-mask';
import { NativeDateFormatter, isoDay } from './native-date-formatter';

/** What the control of a date field holds: a day, or a text that is none yet. */
export type DateFieldValue = NgbDateStruct | string | null;

/**
 * A date to type or to pick; in the phone application the device's own field. `minDate` and
 * `maxDate` bound what can be picked.
 *
 *     <div class="field-box">
 *       <input quorvaneDateField formControlName="startAt" [minDate]="min" [maxDate]="max" />
 *       <span class="im-calendrier"></span>
 *     </div>
 */
@Directive({
  selector: 'input[quorvaneDateField]',
  hostDirectives: [{ directive: NgbInputDatepicker, inputs: ['minDate', 'maxDate'] }],
  providers: [
    provideDatePicker(),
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
    maxlength: '10',
    '[type]': 'isAppMobile ? "date" : "text"',
    '[min]': 'picker.minDate && isoDay(picker.minDate)',
    '[max]': 'picker.maxDate && isoDay(picker.maxDate)',
    '[placeholder]': 'placeholder()',
    '(input)': 'validateDatepicker($event)',
    '(click)': 'getInputDateFocus()',
  },
})
export class DateField {
  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  protected readonly isAppMobile = inject(PlatformService).isAppMobile();
  protected readonly picker = inject(NgbInputDatepicker);
  protected readonly placeholder = translate('jj/mm/aaaa');
  protected readonly isoDay = isoDay;

  constructor() {
    this.picker.outsideDays = 'hidden';
  }

  protected validateDatepicker(event: Event): void {
    if (this.isAppMobile) return;
    // While somebody erases, a slash put back could never be removed.
    const isErasing = (event as InputEvent).inputType?.startsWith('delete');
    const text = isErasing ? this.field.value : maskDate(this.field.value);
    if (text !== this.field.value) {
      this.field.value = text;
      this.picker.manualDateChange(text);
    }
    // Whoever typed a whole date needs no calendar over the next field.
    if (text.length === 10) this.picker.close();
  }

  /** The calendar takes the focus when it opens; typing goes on in the field. */
  protected getInputDateFocus(): void {
    if (this.isAppMobile) return;
    this.picker.open();
    setTimeout(() =>
      afterNextRender({ read: () => this.field.focus() }, { injector: this.injector }),
    );
  }
}
