import { Directive, ElementRef, forwardRef, inject, input } from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { TranslateService } from '@ngx-translate/core';
import { readAmount } from '@app/core/reference/read-amount';

/**
 * An amount, typed with a comma or a point; the control holds the number. Once the field is left it
 * shows how the amount was understood.
 *
 *     <input quorvaneAmount formControlName="amount" />
 */
@Directive({
  selector: 'input[quorvaneAmount]',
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

  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly translate = inject(TranslateService);
  protected tellValue: (amount: number | null) => void = () => undefined;
  protected tellTouched: () => void = () => undefined;

  writeValue(amount: number | null): void {
    const shown = { useGrouping: false, maximumFractionDigits: this.decimals() };
    this.field.value = amount?.toLocaleString(this.language(), shown) ?? '';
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
