import { DOCUMENT, Injectable, inject } from '@angular/core';

/** A press inside a frame, such as the captcha's, shows in the hover that comes before its focus. */
const pressedFrame = 'iframe:focus, body:not(:focus-within) iframe:hover';

/**
 * Tells whether something is being pressed: a button, a choice, another field. For Firefox it is not `:active` yet
 * when the field before it is left.
 */
@Injectable({ providedIn: 'root' })
export class Press {
  private readonly document = inject(DOCUMENT);
  private isDown = false;

  constructor() {
    const follow = ({ type }: Event) => {
      this.isDown = type === 'pointerdown';
    };
    for (const type of ['pointerdown', 'pointerup', 'pointercancel']) {
      this.document.addEventListener(type, follow, { capture: true });
    }
  }

  isUnderWay(): boolean {
    return this.isDown || !!this.document.querySelector(pressedFrame);
  }
}
