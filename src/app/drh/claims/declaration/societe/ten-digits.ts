import { Directive, inject } from '@angular/core';
import { NgControl } from '@angular/forms';

/**
 * A French number however it is written, as the back office takes it. While it is being typed, its prefix
 * waits for the digit that tells whether a "(0)" belongs to it. One from abroad keeps its plus, and so is
 * refused: cut to ten digits it would be somebody else's.
 */
export const tenDigits = (typed: string): string =>
  typed
    .replace(/[^\d+]/g, '')
    .replace(/^00(?=\d)/, '+')
    .replace(/^\+330?(?=[1-9])/, '0')
    .slice(0, 10);

/** A telephone number of ten digits: what people put between them never gets into the field. */
@Directive({
  selector: 'input[quorvaneTenDigits]',
  host: {
    type: 'tel',
    autocomplete: 'off',
    maxlength: '10',
    '(input)': 'write($any($event.target).value)',
    '(paste)': 'paste($event)',
  },
})
export class TenDigits {
  private readonly control = inject(NgControl);

  protected write(typed: string): void {
    const digits = tenDigits(typed);
    if (digits !== typed) this.control.control?.setValue(digits);
  }

  /** The field would cut the text before its blanks are out. */
  protected paste(event: ClipboardEvent): void {
    const digits = tenDigits(event.clipboardData?.getData('text') ?? '');
    if (digits.length < 10) return;
    event.preventDefault();
    this.control.control?.setValue(digits);
    this.control.control?.markAsDirty();
  }
}
