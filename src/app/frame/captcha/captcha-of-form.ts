import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Captcha } from './captcha';
import { CaptchaAnswer } from './captcha-answer';

/** Draws the captcha whose answer the form's component provides: a new one for each opening. */
@Component({
  selector: 'quorvane-captcha-of-form',
  imports: [Captcha],
  template: `
    @if (captcha.isNeeded) {
      @for (number of [captcha.number()]; track number) {
        <quorvane-captcha (resolved)="captcha.take($event)" />
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CaptchaOfForm {
  protected readonly captcha = inject(CaptchaAnswer);

  constructor() {
    // The captcha of the last opening has gone, and nobody would hear its answer expire.
    this.captcha.renew();
  }
}
