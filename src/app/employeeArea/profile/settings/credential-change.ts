import { Injectable, inject, signal } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import type { ServiceResult } from '@app/core/http/service-result';
import { PhoneBridge } from '@app/core/platform/phone-bridge';
import { PlatformService } from '@app/core/platform/platform-service';
import { UIService } from '@app/core/popup/ui-service';
import { failure } from '@app/core/reference/failure';
import { isValidSocialSecurityNumber } from '@app/core/reference/social-security-number';
import { BAD_CAPTCHA, WRONG_CREDENTIALS } from '@app/core/session/token-response';
import { CaptchaAnswer } from '@app/frame/captcha/captcha-answer';
import { CredentialRefusals } from '@app/records/login/credential-refusals';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { selectMember } from '@app/records/store/user-slice';

/** Translation keys of a title, which may be empty, and a text. */
export type Notice = [title: string, text: string];

/**
 * What changing the login and changing the password have in common: the current password and the
 * captcha prove who asks, and each refusal is told in its own way. Each card has one of its own, which
 * keeps what was typed while the card is closed.
 */
@Injectable()
export class CredentialChange {
  private readonly users = inject(EmployeeAreaUserService);
  private readonly refusals = inject(CredentialRefusals);
  private readonly ui = inject(UIService);
  private readonly phone = inject(PhoneBridge);
  private readonly isAppMobile = inject(PlatformService).isAppMobile();
  private readonly translate = inject(TranslateService);

  readonly login = inject(Store).selectSignal(selectMember)()!.user.login;
  /** Whoever signs in with a social-security number is shown no password in clear. */
  readonly canShowPassword = !isValidSocialSecurityNumber(this.login, false);
  readonly oldPassword = new FormControl('', {
    nonNullable: true,
    validators: Validators.required,
  });
  readonly message = signal('');

  readonly captcha = inject(CaptchaAnswer);

  /** Answers whether the change is made. */
  async send(
    change: (password: string, captcha: string) => Promise<ServiceResult>,
  ): Promise<boolean> {
    this.message.set('');
    const result = await change(this.oldPassword.value.trim(), this.captcha.value);
    if (result.success) return true;

    this.captcha.renew();
    const { error } = result;
    if (error === WRONG_CREDENTIALS) this.oldPassword.setErrors(failure('incorrectPassword'));
    else if (error === BAD_CAPTCHA) this.endForCaptcha();
    else if (!this.refusals.isExplained(result))
      this.message.set(result.message ?? this.translate.instant('error.title'));
    return false;
  }

  showAlert([title, text]: Notice): void {
    this.ui.showAlert(this.textOf(title), `<p>${this.textOf(text)}</p>`);
  }

  /** For what ends the session: the phone's own alert tells it in the phone app, at times in other words. */
  announce(notice: Notice, onPhone = notice): void {
    if (!this.isAppMobile) return this.showAlert(notice);
    const [title, text] = onPhone;
    void this.phone.alert(this.textOf(text), this.textOf(title));
  }

  private endForCaptcha(): void {
    this.announce(
      ['login.popup.expiredCaptcha.title', 'login.popup.reOrderCaptcha.content'],
      ['', 'login.popup.reOrderCaptcha.mobile'],
    );
    this.users.disconnect();
  }

  private textOf(key: string): string {
    return key && this.translate.instant(key);
  }
}
