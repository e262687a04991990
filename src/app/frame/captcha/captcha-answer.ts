import { Injectable, inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { UIService } from '@app/core/popup/ui-service';

/**
 * The captcha of a form, provided by its component and drawn by `quorvane-captcha-of-form`. An answer
 * counts once, and only with the captcha on screen.
 */
@Injectable()
export class CaptchaAnswer {
  private readonly ui = inject(UIService);
  private readonly translate = inject(TranslateService);

  readonly isNeeded = inject(ENVIRONMENT).needCaptcha;
  /** Another number draws another captcha. */
  readonly number = signal(0);
  value = '';

  take(answer: string | null): void {
    if (answer) this.value = answer;
    else this.renew();
  }

  renew(): void {
    this.value = '';
    this.number.update((number) => number + 1);
  }

  /** For `canSend` of the form. */
  readonly isSolved = (): boolean => {
    const isSolved = !this.isNeeded || !!this.value;
    if (!isSolved) {
      const text = this.translate.instant('login.popup.updatepassword.captcha.not') as string;
      this.ui.showAlert('', `<p>${text}</p>`);
    }
    return isSolved;
  };
}
