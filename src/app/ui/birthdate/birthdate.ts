import { Directive, ElementRef, forwardRef, inject } from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { translate } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { maskDateField, toIsoDay } from '../date-field/date-mask';
import { CustomBirthdate } from '../validators/custom-birthdate';

/**
 * A birth date with its rule: typed, or on phones and tablets given in the device's own field. The
 * control holds "YYYY-MM-DD", or a text that is no date yet and that the rule refuses.
 *
 *     <input quorvaneBirthdate formControlName="birthdate" />
 */
@Directive({
  selector: 'input[quorvaneBirthdate]',
  hostDirectives: [CustomBirthdate],
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => Birthdate), multi: true },
  ],
  host: {
    autocomplete: 'off',
    inputmode: 'numeric',
    '[type]': 'isMobile ? "date" : "text"',
    '[placeholder]': 'placeholder()',
    '(input)': 'read($event)',
    '(blur)': 'leave()',
  },
})
export class Birthdate implements ControlValueAccessor {
  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  protected readonly isMobile = inject(PlatformService).isMobile();
  protected readonly placeholder = translate('jj/mm/aaaa');
  private tellValue: (day: string) => void = () => undefined;
  private tellTouched: () => void = () => undefined;

  writeValue(day: string | null): void {
    const text = day ?? '';
    this.field.value = this.isMobile ? text : text.split('-').reverse().join('/');
  }

  registerOnChange(tell: (day: string) => void): void {
    this.tellValue = tell;
  }

  registerOnTouched(tell: () => void): void {
    this.tellTouched = tell;
  }

  setDisabledState(isDisabled: boolean): void {
    this.field.disabled = isDisabled;
  }

  protected read(event: Event): void {
    if (!this.isMobile) maskDateField(this.field, event);
    this.tellValue(toIsoDay(this.field.value));
  }

  /** Whoever typed "1/9/1980" sees how it was understood. */
  protected leave(): void {
    this.writeValue(toIsoDay(this.field.value));
    this.tellTouched();
  }
}
