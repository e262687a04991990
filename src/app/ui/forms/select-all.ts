import { Directive, ElementRef, inject } from '@angular/core';
import { PlatformService } from '@app/core/platform/platform-service';

/**
 * Selects what a field holds when somebody comes to it, so that typing or pasting replaces it. The first press there
 * does nothing else, however the hand moves; from then on, the mouse works as in any field.
 *
 *     <input quorvaneSelectAll />
 */
@Directive({
  selector: 'input[quorvaneSelectAll]',
  host: {
    '(focus)': 'enter()',
    '(mousedown)': 'press($event)',
    '(mouseup)': 'release($event)',
    '(click)': 'release($event)',
    '(input)': 'type()',
    '(keydown.enter)': 'finish()',
    '(blur)': 'leave()',
  },
})
export class SelectAll {
  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly isMobile = inject(PlatformService).isMobile();
  /** Since somebody came. Whoever types is past the first one. */
  private presses = 0;

  protected enter(): void {
    if (this.presses < 2) this.select();
  }

  protected press(event: MouseEvent): void {
    // A double click is one press: in Firefox it would select the cents alone.
    if (!this.presses || event.detail < 2) this.presses++;
    // A phone's keyboard comes with the browser's own press alone.
    if (this.presses > 1 || this.isMobile) return;
    event.preventDefault();
    // If the page moved, the second press of a double click would hit another field.
    this.field.focus({ preventScroll: true });
    // Enter, Tab or a refusal may have led here before.
    this.select();
  }

  /** A finger has placed the caret meanwhile; Safari would do it now. */
  protected release(event: Event): void {
    if (this.presses !== 1) return;
    if (this.isMobile) this.select();
    else event.preventDefault();
  }

  protected type(): void {
    this.presses = 2;
  }

  /** Enter may leave people where they are: what they type next is another one. */
  protected finish(): void {
    this.presses = 0;
  }

  /** Whoever looks into another window goes on where they were: meanwhile, the field stays the active one. */
  protected leave(): void {
    if (this.presses < 2 || this.field.ownerDocument.activeElement !== this.field) this.finish();
  }

  /** Not the blanks that hold the places of an empty code. */
  private select(): void {
    if (this.field.value.trim()) this.field.select();
  }
}
