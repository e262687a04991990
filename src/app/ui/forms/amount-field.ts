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
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { TranslateService } from '@ngx-translate/core';
import { readAmount } from '@app/core/reference/read-amount';
import { writeAmount } from '@app/core/reference/write-amount';
import { SelectAll } from './select-all';

/**
 * An amount, typed with a comma or a point; the control holds the number. What is typed takes the place of the
 * amount that stands there, and once the field is left it shows how it was understood.
 *
 *     <input quorvaneAmount formControlName="amount" />
 */
@Directive({
  selector: 'input[quorvaneAmount]',
  hostDirectives: [SelectAll],
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => AmountField), multi: true },
  ],
  host: {
    autocomplete: 'off',
    inputmode: 'decimal',
    '(input)': 'take()',
    '(change)': 'show(read())',
    '(blur)': 'tellTouched()',
  },
})
export class AmountField implements ControlValueAccessor {
  readonly decimals = input(2);
  /** It stands on a bill of whichever country, and not as the language of the page writes it. */
  readonly fromAbroad = input(false, { transform: booleanAttribute });

  protected readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly translate = inject(TranslateService);
  protected tellValue: (amount: number | null) => void = () => undefined;
  protected tellTouched: () => void = () => undefined;

  /** As somebody wrote it, while the field shows how it was understood. */
  private typed = '';

  constructor() {
    // Another currency, chosen after the amount, may have other decimals.
    effect(() => {
      this.decimals();
      if (this.typed) untracked(() => this.readAgain());
    });
  }

  writeValue(amount: number | null): void {
    this.typed = '';
    this.show(amount);
  }

  registerOnChange(tell: (amount: number | null) => void): void {
    this.tellValue = tell;
  }

  registerOnTouched(tell: () => void): void {
    this.tellTouched = tell;
  }

  setDisabledState(isDisabled: boolean): void {
    this.field.disabled = isDisabled;
  }

  protected take(): void {
    this.typed = this.field.value;
    this.tellValue(this.read());
  }

  protected read(): number | null {
    return readAmount(this.typed, this.fromAbroad() ? null : this.language(), this.decimals());
  }

  protected show(amount: number | null): void {
    this.field.value = writeAmount(amount, this.language(), this.decimals());
  }

  private readAgain(): void {
    const amount = this.read();
    this.tellValue(amount);
    this.show(amount);
  }

  private language(): string {
    return this.translate.getCurrentLang() ?? 'fr';
  }
}
