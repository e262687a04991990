import { Directive, ElementRef, inject } from '@angular/core';

/**
 * Selects what a field holds when somebody comes to it, so that typing replaces it.
 *
 *     <input quorvaneSelectAll />
 */
@Directive({
  selector: 'input[quorvaneSelectAll]',
  host: {
    '(mousedown)': 'enter()',
    '(focus)': 'field.select()',
    '(mouseup)': 'keep($event)',
  },
})
export class SelectAll {
  protected readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private isEntered = false;

  /** Angular takes an answer of `false` for "prevent this": in a field that has the focus, the mouse was dead. */
  protected enter(): void {
    this.isEntered = !this.field.matches(':focus');
  }

  /** Safari takes the selection back at the end of the press: typed beside a 0, "100.25" was 100,250. */
  protected keep(event: Event): void {
    if (this.isEntered) event.preventDefault();
  }
}
