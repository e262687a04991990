import { Directive, ElementRef, inject } from '@angular/core';
import type { ControlValueAccessor } from '@angular/forms';
import { fillSlotMask } from './fill-slot-mask';
import { FunctionService } from './function-service';

/** A pattern with places for groups of characters. */
export const groupsOf = (sizes: number[]) => sizes.map((size) => '\u00a0'.repeat(size)).join(' ');

/**
 * A code that is grouped while it is typed. The control holds what the field shows, without the places
 * that are still empty. A field whose code has digits alone sets `accept` to "[0-9]".
 */
@Directive({
  host: {
    autocomplete: 'off',
    spellcheck: 'false',
    '[attr.data-pattern]': 'pattern()',
    '(keydown)': 'functions.keyPressSocialSecurityNumber($event)',
    '(focus)': 'showPlaces()',
    '(input)': 'read($event)',
    '(blur)': 'leave()',
  },
})
export abstract class MaskedCodeField implements ControlValueAccessor {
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

  /** No-break spaces are places for characters. */
  protected abstract pattern(): string;

  /** A number that is there stays selected, so that another can be typed over it. */
  protected showPlaces(): void {
    if (!this.field.value) this.functions.formatSocialSecurityNumber(this.field);
  }

  protected read({ inputType }: Partial<InputEvent>): void {
    // The keyboards of Android name none of their keys.
    this.functions.back ||= inputType === 'deleteContentBackward';
    this.functions.formatSocialSecurityNumber(this.field);
    this.tellValue(this.field.value.trim());
  }

  protected leave(): void {
    if (!this.field.value.trim()) this.field.value = '';
    this.tellTouched();
  }
}
