import {
  Directive,
  ElementRef,
  booleanAttribute,
  effect,
  forwardRef,
  inject,
  input,
  untracked,
} from '@angular/core';
import {
  type AbstractControl,
  type ControlValueAccessor,
  NG_VALIDATORS,
  NG_VALUE_ACCESSOR,
  type ValidationErrors,
  type Validator,
} from '@angular/forms';
import { TranslateService } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import { readAmount } from '@app/core/reference/read-amount';
import { writeAmount } from '@app/core/reference/write-amount';
import { SelectAll } from './select-all';

/** What the control of an amount field holds: the amount, or a text that is none, and refused. */
export type AmountFieldValue = number | string | null;

/**
 * An amount, typed with a comma or a point. What is typed takes the place of the amount that stands there, and once
 * the field is left it shows how it was understood. What is no amount stays there, refused.
 *
 *     <input quorvaneAmount formControlName="amount" />
 */
@Directive({
  selector: 'input[quorvaneAmount]',
  hostDirectives: [SelectAll],
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => AmountField), multi: true },
    { provide: NG_VALIDATORS, useExisting: forwardRef(() => AmountField), multi: true },
  ],
  host: {
    autocomplete: 'off',
    inputmode: 'decimal',
    '(input)': 'take(field.value)',
    '(change)': 'show()',
    '(blur)': 'tellTouched()',
    '(paste)': 'refuseCells($event)',
  },
})
export class AmountField implements ControlValueAccessor, Validator {
  readonly decimals = input(2);
  /** It stands on a bill of whichever country, and not as the language of the page writes it. */
  readonly fromAbroad = input(false, { transform: booleanAttribute });

  protected readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly translate = inject(TranslateService);
  private readonly errors = inject(ErrorService);
  protected tellValue: (value: AmountFieldValue) => void = () => undefined;
  protected tellTouched: () => void = () => undefined;

  /** As somebody wrote it, while the field shows how it was understood. */
  private typed = '';
  private value: AmountFieldValue = null;

  constructor() {
    // Another currency, chosen after the amount, may have other decimals.
    effect(() => {
      this.decimals();
      if (this.typed) untracked(() => this.take(this.typed));
    });
    effect(() => {
      this.decimals();
      this.translate.currentLang();
      untracked(() => this.show());
    });
  }

  writeValue(value: AmountFieldValue): void {
    this.typed = '';
    this.value = value;
    this.show();
  }

  registerOnChange(tell: (value: AmountFieldValue) => void): void {
    this.tellValue = tell;
  }

  registerOnTouched(tell: () => void): void {
    this.tellTouched = tell;
  }

  setDisabledState(isDisabled: boolean): void {
    this.field.disabled = isDisabled;
  }

  validate({ value }: AbstractControl): ValidationErrors | null {
    return typeof value === 'string' ? { amount: true } : null;
  }

  protected take(text: string): void {
    this.typed = text.trim();
    const language = this.fromAbroad() ? null : this.language();
    this.value = readAmount(text, language, this.decimals()) ?? (this.typed || null);
    this.tellValue(this.value);
  }

  protected show(): void {
    this.field.value =
      typeof this.value === 'string'
        ? this.value
        : writeAmount(this.value, this.language(), this.decimals());
  }

  /** The browser would make one number of them. */
  protected refuseCells(event: ClipboardEvent): void {
    const copied = event.clipboardData?.getData('text') ?? '';
    if (!/[\t\n]/.test(copied.replace(/\r?\n$/, ''))) return;
    event.preventDefault();
    this.errors.showError('', this.translate.instant('form.amount.notPasted'));
  }

  private language(): string {
    return this.translate.getCurrentLang() ?? 'fr';
  }
}
