import { DOCUMENT, Injectable, inject } from '@angular/core';

/** A press inside a frame, such as the captcha's, shows in the hover that comes before its focus. */
const pressedFrame = 'iframe:focus, body:not(:focus-within) iframe:hover';

/** Tells whether a button is being pressed. For Firefox it is not `:active` yet when the field before it is left. */
@Injectable({ providedIn: 'root' })
export class PressedButton {
  private readonly document = inject(DOCUMENT);
  private isDown = false;

  constructor() {
    const follow = ({ type, target }: Event) =>
      (this.isDown = type === 'pointerdown' && !!(target as Element).closest('a, button'));
    for (const type of ['pointerdown', 'pointerup', 'pointercancel']) {
      this.document.addEventListener(type, follow, { capture: true });
    }
  }

  isPressed(): boolean {
    return this.isDown || !!this.document.querySelector(pressedFrame);
  }
}
