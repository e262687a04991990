/*
 * Makes an input a form control for dates, which both carries the value and validates it. Typed
 * text is masked, read into `day`, and told to the form as a day, as the text itself, or as null
 * when empty; `validate` then judges what the control holds. Values from the form come in through
 * `writeValue`, and picked days take the same way before the form is told. The `day` signal joins
 * the two sides: it feeds the calendar and gives the text written on leaving.
 */
import {
  type ComponentRef,
  Directive,
  ElementRef,
  Injector,
  type OnChanges,
  type OnInit,
  ViewContainerRef,
  booleanAttribute,
  forwardRef,
  inject,
  input,
  inputBinding,
  outputBinding,
  signal,
} from '@angular/core';
import {
  type AbstractControl,
  type ControlValueAccessor,
  NG_VALUE_ACCESSOR,
  type ValidationErrors,
  type Validator,
} from '@angular/forms';
import {
  NgbCalendar,
  NgbDate,
  NgbDateParserFormatter,
} from '@ng-bootstrap/ng-bootstrap/datepicker';
import { translate } from '@ngx-translate/core';
import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import { provideDatePicker } from '@app/core/date-picker/provide-date-picker';
import { PlatformService } from '@app/core/platform/platform-service';
import { type PickedDay, isoDay } from '@app/core/reference/dates';
import { makeDateValidator } from '../validators/custom-date-validator';
import { isPickedDay } from '../validators/parse-date-value';
import { provideRule } from '../validators/provide-rule';
import { CalendarButton } from './calendar-button';
import { maskDateField, noDay, putDayFirst } from './date-mask';

/**
 * A date to type or to pick; in the phone application the device's own field. A day before `minDate` or
 * after `maxDate` is refused under these names. The calendar's button comes with it, unless it is `readonly`.
 * The control holds a `PickedDay`, which `getZephDate` writes as "YYYY-MM-DD", or the text that is no day yet, which
 * is refused. Only people change what they have typed: the calendar tells which day was picked, and no more.
 *
 *     <input quorvaneDateField formControlName="startAt" [minDate]="min" [maxDate]="max" />
 */
@Directive({
  selector: 'input[quorvaneDateField]',
  providers: [
    provideDatePicker(),
    provideRule(() => DateField),
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => DateField), multi: true },
  ],
  host: {
    autocomplete: 'off',
    inputmode: 'numeric',
    '[type]': 'isAppMobile ? "date" : "text"',
    '[min]': 'boundOf(minDate())',
    '[max]': 'boundOf(maxDate())',
    '[placeholder]': 'placeholder()',
    '(input)': 'validateDatepicker($event)',
    '(blur)': 'leave()',
    '(click)': 'getInputDateFocus()',
    '(keydown.tab)': 'showCalendar(false)',
    '(keydown.shift.tab)': 'showCalendar(false)',
  },
})
export class DateField implements ControlValueAccessor, OnChanges, OnInit, Validator {
  readonly minDate = input<PickedDay | null>();
  readonly maxDate = input<PickedDay | null>();
  /** Refuses no day outside the bounds, which the calendar alone keeps to. */
  readonly takesAnyDay = input(false, { transform: booleanAttribute });

  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly place = inject(ViewContainerRef);
  private readonly injector = inject(Injector);
  private readonly texts = inject(NgbDateParserFormatter);
  private readonly days = inject(NgbCalendar);
  /**
   * The day the text stands for, or null while it names none.
   */
  private readonly day = signal<PickedDay | null>(null);
  private readonly isDisabled = signal(false);
  /**
   * Stays undefined in a `readonly` field, so `showCalendar` does nothing there.
   */
  private calendar?: ComponentRef<CalendarButton>;
  /**
   * These three do nothing until the form registers its own, so an early call does no harm.
   */
  private tellValue: (value: DateFieldValue) => void = () => undefined;
  private tellTouched: () => void = () => undefined;
  private tellBounds: () => void = () => undefined;

  protected readonly isAppMobile = inject(PlatformService).isAppMobile();
  protected readonly placeholder = translate('jj/mm/aaaa');

  ngOnInit(): void {
    // Asked once, at the start: a later change of `readOnly` neither adds nor removes the button.
    if (this.field.readOnly) return;
    // The button becomes the sibling right after the input. The bindings read signals, so it
    // follows the day, the bounds and the disabled state without further calls.
    this.calendar = this.place.createComponent(CalendarButton, {
      injector: this.injector,
      bindings: [
        inputBinding('field', () => this.field),
        inputBinding('day', this.day),
        inputBinding('minDate', this.minDate),
        inputBinding('maxDate', this.maxDate),
        inputBinding('isDisabled', this.isDisabled),
        outputBinding<PickedDay>('picked', (day) => this.pick(plain(day))),
      ],
    });
  }

  ngOnChanges(): void {
    // A moved bound can make the same day right or wrong, so the form has to validate again.
    this.tellBounds();
  }

  /**
   * Tells the form nothing, since the value usually comes from there; `pick` does so itself. A
   * value that is no day is shown as text, and null as an empty field.
   */
  writeValue(value: DateFieldValue): void {
    const day = isPickedDay(value) ? value : null;
    this.day.set(day);
    this.field.value = day ? this.write(day) : String(value ?? '');
  }

  registerOnChange(tell: (value: DateFieldValue) => void): void {
    this.tellValue = tell;
  }

  registerOnTouched(tell: () => void): void {
    this.tellTouched = tell;
  }

  registerOnValidatorChange(tell: () => void): void {
    this.tellBounds = tell;
  }

  setDisabledState(isDisabled: boolean): void {
    this.field.disabled = isDisabled;
    this.isDisabled.set(isDisabled);
  }

  validate(control: AbstractControl<DateFieldValue>): ValidationErrors | null {
    const { value } = control;
    // A day or an empty value is held against the bounds. Text left over is refused even where any
    // day is taken, because it names none.
    if (typeof value !== 'string' || !value) {
      return this.takesAnyDay() ? null : makeDateValidator(this.minDate(), this.maxDate())(control);
    }
    return noDay(value);
  }

  protected validateDatepicker(event: Event): void {
    // The mask goes first, so that the field, the day and the control all start from the same
    // text.
    if (!this.isAppMobile) maskDateField(this.field, event);
    const text = this.field.value;
    const day = this.read(text);
    this.day.set(day);
    // "15/11/2026" gives the day, "31/11/2026" the text, and an empty field null.
    this.tellValue(day ?? (text || null));
    // Whoever typed a whole date needs no calendar over the next field.
    if (/\/\d{4}$/.test(text)) this.showCalendar(false);
  }

  /** Whoever typed "1/9/2026" or "2026-9-1" sees how it was understood. */
  protected leave(): void {
    // Text that could not be read stays as typed. The form already has the day, so only the text
    // changes.
    const day = this.day();
    if (day) this.field.value = this.write(day);
    this.tellTouched();
  }

  protected getInputDateFocus(): void {
    if (!this.isAppMobile) this.showCalendar(true);
  }

  protected showCalendar(isOpen: boolean): void {
    this.calendar?.instance.isOpen.set(isOpen);
  }

  protected boundOf(day?: PickedDay | null): string {
    // The form `min` and `max` need on a date input; an empty text sets no bound.
    return day ? isoDay(day) : '';
  }

  private read(text: string): PickedDay | null {
    // "2026/9/1" is turned to "1/9/2026" before it is parsed.
    const date = NgbDate.from(this.texts.parse(putDayFirst(text)));
    // Four digits exactly: the year 26 of "15/11/26" is too small, 20267 too large.
    const hasWholeYear = date && date.year > 999 && date.year < 10_000;
    // The calendar turns down days that don't exist, such as 31 November.
    return hasWholeYear && this.days.isValid(date) ? plain(date) : null;
  }

  private pick(day: PickedDay): void {
    this.writeValue(day);
    this.tellValue(day);
    // The focus leaves the calendar before it is removed, or it would be lost with it. Getting the
    // focus does not open the calendar again, only a click does.
    this.field.focus();
    this.showCalendar(false);
  }

  private write(day: PickedDay): string {
    // A date input accepts no other text than "YYYY-MM-DD" as its value.
    return this.isAppMobile ? isoDay(day) : this.texts.format(day);
  }
}

/**
 * Keeps just the three numbers, so that the control holds a plain object and not the date picker's
 * own class.
 */
const plain = ({ year, month, day }: PickedDay): PickedDay => ({ year, month, day });
