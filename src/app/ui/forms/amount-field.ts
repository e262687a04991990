import { Directive, ElementRef, forwardRef, inject, input } from '@angular/core';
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
    '(input)': 'tellValue(read())',
    '(change)': 'writeValue(read())',
    '(blur)': 'tellTouched()',
  },
})
export class AmountField implements ControlValueAccessor {
  readonly decimals = input(2);

  protected readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly translate = inject(TranslateService);
  protected tellValue: (amount: number | null) => void = () => undefined;
  protected tellTouched: () => void = () => undefined;

  writeValue(amount: number | null): void {
    this.field.value = writeAmount(amount, this.language(), this.decimals());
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

  protected read(): number | null {
    return readAmount(this.field.value, this.language(), this.decimals());
  }

  private language(): string {
    return this.translate.getCurrentLang() ?? 'fr';
  }
}
