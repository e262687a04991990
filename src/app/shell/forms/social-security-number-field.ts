import { Directive, ElementRef, booleanAttribute, forwardRef, inject, input } from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { fillSlotMask } from './fill-slot-mask';
import { FunctionService } from './function-service';

const places = (groups: number[]) => groups.map((size) => '\u00a0'.repeat(size)).join(' ');

/**
 * A social-security number, grouped while it is typed. The control holds what the field shows,
 * without the places that are still empty.
 *
 *     <input quorvaneSocialSecurityNumber withKey formControlName="number" />
 */
@Directive({
  selector: 'input[quorvaneSocialSecurityNumber]',
  providers: [
    {
      provide: NG_VALUE_ACCESSOR,
      useExisting: forwardRef(() => SocialSecurityNumberField),
      multi: true,
    },
  ],
  host: {
    autocomplete: 'off',
    spellcheck: 'false',
    '[attr.data-pattern]': 'pattern()',
    '(keydown)': 'functions.keyPressSocialSecurityNumber($event)',
    '(focus)': 'showPlaces()',
    '(input)': 'read()',
    '(blur)': 'leave()',
  },
})
export class SocialSecurityNumberField implements ControlValueAccessor {
  /** Asks for the two digits of the key as well. */
  readonly withKey = input(false, { transform: booleanAttribute });

  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  protected readonly functions = inject(FunctionService);
  private tellValue: (text: string) => void = () => undefined;
  private tellTouched: () => void = () => undefined;

  writeValue(number: string | null): void {
    this.field.value = number ? fillSlotMask(this.pattern(), /[0-9ab]/i, number, 0).text : '';
  }

  registerOnChange(tell: (text: string) => void): void {
    this.tellValue = tell;
  }

  registerOnTouched(tell: () => void): void {
    this.tellTouched = tell;
  }

  setDisabledState(isDisabled: boolean): void {
    this.field.disabled = isDisabled;
  }

  protected pattern(): string {
    return places(this.withKey() ? [1, 2, 2, 2, 3, 3, 2] : [1, 2, 2, 2, 3, 3]);
  }

  /** A number that is there stays selected, so that another can be typed over it. */
  protected showPlaces(): void {
    if (!this.field.value) this.functions.formatSocialSecurityNumber(this.field);
  }

  protected read(): void {
    this.functions.formatSocialSecurityNumber(this.field);
    this.tellValue(this.field.value.trim());
  }

  protected leave(): void {
    if (!this.field.value.trim()) this.field.value = '';
    this.tellTouched();
  }
}
