import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, Injector, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { ServiceFailure } from '@app/core/http/service-result';
import { UIService } from '@app/core/popup/ui-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { CredentialRefusals, backToLogin } from '@app/records/login/credential-refusals';
import { LoginService } from '@app/records/login/login-service';
import { LoginPage } from './login-page';

/** At the first sign-in, an e-mail address and a new password replace the identifier received. */
@Injectable()
export class CreateLogin {
  private readonly page = inject(LoginPage);
  private readonly loginService = inject(LoginService);
  private readonly ui = inject(UIService);
  private readonly refusals = inject(CredentialRefusals);
  private readonly storage = inject(LocalStorageService);
  private readonly translate = inject(TranslateService);
  private readonly injector = inject(Injector);

  async validateCreateLogin(email: string, newPassword: string): Promise<void> {
    const { page } = this;
    if (page.hideSubmitBtn() || !page.isCaptchaSolved()) return;
    page.message.set(null);
    try {
      await page.whileBusy(() =>
        page.isDrhPlatform
          ? this.createHrLogin(email, newPassword)
          : this.createEmployeeLogin(email, newPassword),
      );
    } catch {
      page.message.set('createLoginFailed');
    }
  }

  private async createEmployeeLogin(email: string, newPassword: string): Promise<void> {
    const { page } = this;
    const result = await this.loginService.updateLogin(
      page.username(),
      email,
      page.password(),
      newPassword,
      page.captchaAnswer() ?? '',
    );
    if (!result.success) return this.explain(result);
    // The switch may have moved since the sign-in.
    this.storage.saveData('rememberMe.emailAddress', page.rememberMe() ? email : '');
    if (page.isAppMobile) page.tellPhone('login.popup.reOrderCaptcha.mobile2');
    else page.showPopup('login.popup.expiredCaptcha.title2', 'login.popup.reOrderCaptcha.content2');
    this.signInWithNewLogin();
  }

  private async createHrLogin(email: string, newPassword: string): Promise<void> {
    const { page } = this;
    if (this.refusals.isPresent(newPassword, page.password())) return;
    const { DrhUserService } = await import('@app/records/company/drh-user-service');
    const result = await this.injector
      .get(DrhUserService)
      .updateLoginAndPassword(email, newPassword, page.captchaAnswer() ?? '');
    const text = (key: string) => this.translate.instant(key) as string;
    if (result.success) {
      this.ui.showAlert(
        text('createLoginDrh.success.title'),
        text('createLoginDrh.success.content'),
      );
      this.signInWithNewLogin();
    } else if (result.data instanceof HttpErrorResponse && result.data.status === 409) {
      this.ui.showAlert(
        text('createLogin.error.title'),
        `<p class="error">${text('createLoginDrh.error.content')}</p>`,
      );
    } else this.explain(result);
  }

  private explain(refusal: ServiceFailure): void {
    if (!this.refusals.isExplained(refusal)) {
      this.page.serverFailed(refusal.data, 'createLoginFailed');
    }
    if (refusal.data === backToLogin) this.signInWithNewLogin();
  }

  private signInWithNewLogin(): void {
    this.page.username.set('');
    this.page.editUsername();
  }
}
