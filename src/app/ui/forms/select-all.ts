import { Directive, ElementRef, inject } from '@angular/core';

/**
 * Selects what a field holds when somebody comes to it, so that typing replaces it. Once inside, the mouse works as in
 * any field, and so does dragging on the way in.
 *
 *     <input quorvaneSelectAll />
 */
@Directive({
  selector: 'input[quorvaneSelectAll]',
  host: { '(mousedown)': 'press()', '(focus)': 'enter()', '(click)': 'release()' },
})
export class SelectAll {
  protected readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private isPressed = false;

  protected press(): void {
    this.isPressed = !this.field.matches(':focus');
  }

  protected enter(): void {
    // What is still selected from the last time would pass for a selection that this press makes.
    if (this.isPressed) this.field.setSelectionRange(0, 0);
    else this.field.select();
  }

  /** A selection that is made before, the end of the press would take back. */
  protected release(): void {
    const { selectionStart, selectionEnd } = this.field;
    if (this.isPressed && selectionStart === selectionEnd) this.field.select();
    this.isPressed = false;
  }
}
