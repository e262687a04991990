import { HttpErrorResponse } from '@angular/common/http';
import { DOCUMENT, Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { serverErrorBody } from '@app/core/http/server-error-body';
import type { ServiceFailure } from '@app/core/http/service-result';
import { ErrorService } from '@app/core/popup/error-service';
import { PopupService } from '@app/core/popup/popup-service';
import { UIService } from '@app/core/popup/ui-service';
import { BAD_CAPTCHA, type TokenReply, refusalReason } from '@app/core/session/token-response';
import { CredentialRefusals } from '@app/records/login/credential-refusals';
import { LoginService } from '@app/records/login/login-service';
import { LoginPage } from './login-page';
import { readResetLink } from './reset-link';

const linkExpired = 'PASSWORD_TOKEN_LINK_EXPIRED';

/** Forgotten passwords: the e-mail with its link, and the new password that the link allows. */
@Injectable()
export class PasswordReset {
  private readonly page = inject(LoginPage);
  private readonly loginService = inject(LoginService);
  private readonly refusals = inject(CredentialRefusals);
  private readonly popup = inject(PopupService);
  private readonly ui = inject(UIService);
  private readonly errors = inject(ErrorService);
  private readonly translate = inject(TranslateService);
  private readonly router = inject(Router);

  readonly link = readResetLink(inject(DOCUMENT).location.hash);

  /** Sends a reset link; `forced` for an account that was never activated. */
  forgotPassword(forced: boolean): void {
    if (!forced) {
      this.page.request(() => this.forgotSendPassword(false));
      return;
    }
    const text = (key: string) => this.translate.instant(`login.popup.force.${key}`) as string;
    void this.popup.showPopup(
      text('title'),
      `<p>${text('content')} <b>${text('content1')}</b> ${text('content2')}</p>`,
      'employeeArea-popup-login',
      [{ text: text('button'), cssClass: 'button-positive' }],
      () => this.page.request(() => this.forgotSendPassword(true)),
    );
  }

  private async forgotSendPassword(forced: boolean): Promise<void> {
    const { page } = this;
    const result = await page.whileBusy(() =>
      this.loginService.forgotPassword(page.username(), page.captchaAnswer() ?? ''),
    );
    if (result.success) {
      if (!forced) this.confirmEmail();
      return;
    }
    const { data: failure, statusCode = 500 } = result;
    if (refusalReason(failure as TokenReply) === BAD_CAPTCHA) page.captchaRefused();
    else if (statusCode === 404 || statusCode >= 500) this.errors.httpError(failure);
    else page.showPopup('login.popup.forgotPassword.error', '');
  }

  private confirmEmail(): void {
    const text = (key: string) => this.translate.instant(key) as string;
    if (this.page.isAppMobile) {
      this.ui.showMobilePopupInfo(
        `<img src="assets/images/onboarding/mdp_oublie_${this.page.brand.toLowerCase()}.png" alt=""><h2>${text('login.popup.forgotPassword.title')}</h2>${text('login.forgotUsername.SuccessMessageEMail.explain2')}`,
      );
    } else
      this.page.showPopup('login.popup.forgotPassword.title', 'login.popup.forgotPassword.content');
  }

  /** Each solved captcha of the reset step asks whether the link still holds. */
  async checkLink(): Promise<void> {
    if (!this.link) return;
    const { data } = await this.page.unlessLeft(
      this.loginService.modeChangePassword(this.link.id, this.link.token),
    );
    if (data instanceof HttpErrorResponse && data.status === 401 && data.error === linkExpired) {
      this.showPopupPasswordLinkExpired();
    }
  }

  async validateResetPassword(newPassword: string): Promise<void> {
    const { page, link } = this;
    page.message.set(null);
    if (!newPassword || !link || !page.isCaptchaSolved()) return;
    const result = await page.whileBusy(() =>
      this.loginService.savePassword(
        newPassword,
        link.userType,
        link.id,
        link.token,
        page.captchaAnswer() ?? '',
      ),
    );
    if (result.success) {
      page.askForCaptchaAgain();
      page.showPopup(
        'login.popup.resetPasswordConfirmation.success.title',
        'login.popup.resetPasswordConfirmation.success.content',
        () => void this.router.navigateByUrl('/login'),
      );
    } else this.explain(result);
  }

  private explain(refusal: ServiceFailure): void {
    const { page } = this;
    const failure = refusal.data as TokenReply | null;
    if (refusalReason(failure) === BAD_CAPTCHA) page.captchaRefused();
    else if (!this.refusals.isExplained(refusal)) {
      page.serverFailed(failure, 'resetFailed');
      if (failure?.error === 'PASSWORD_TOKEN_INVALID') this.showPopupPasswordTokenExpired();
      else if (failure?.error === linkExpired) this.showPopupPasswordLinkExpired();
    } else if (serverErrorBody(failure).code === 'IDENTICAL_TO_PREVIOUS_PASSWORD') {
      page.message.set('resetFailed');
    }
  }

  private showPopupPasswordLinkExpired(): void {
    this.page.message.set('linkExpired');
    this.showError('link.expired');
  }

  private showPopupPasswordTokenExpired(): void {
    this.showError('link.invalid');
  }

  private showError(name: string): void {
    this.page.showPopup(`login.popup.error.${name}.title`, `login.popup.error.${name}.body`);
  }
}
