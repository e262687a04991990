/*
 * Keeps two forms of an IBAN: typing sends the clean one to the control and leaves the field
 * alone, and blur rewrites the field in groups.
 */
import { Directive, forwardRef } from '@angular/core';
import { DefaultValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { cleanIban } from './iban';

/** Shows an IBAN in groups of four; the control holds it as it is sent. */
@Directive({
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => IbanText), multi: true }],
})
export class IbanText extends DefaultValueAccessor {
  private typed = '';

  override writeValue(iban: string | null): void {
    this.typed = iban ?? '';
    // The lookahead wants a further sign, so a full last group gets no trailing space.
    super.writeValue(cleanIban(this.typed).replace(/.{4}(?=.)/g, '$& '));
  }

  override registerOnChange(tell: (iban: string) => object): void {
    super.registerOnChange((text: string) => tell(cleanIban((this.typed = text))));
  }

  override registerOnTouched(tell: () => void): void {
    super.registerOnTouched(() => {
      this.writeValue(this.typed);
      tell();
    });
  }
}
