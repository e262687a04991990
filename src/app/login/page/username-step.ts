import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { pathSegment } from '@app/core/http/path-segment';
import type { ServiceResult } from '@app/core/http/service-result';
import type { ZephAnswer } from '@app/core/http/zeph-context';
import { PlatformService } from '@app/core/platform/platform-service';
import { PopupService } from '@app/core/popup/popup-service';
import { BAD_CAPTCHA, type TokenReply, refusalReason } from '@app/core/session/token-response';
import { LoginService } from '@app/records/login/login-service';
import type { LoginSpace } from '@app/records/login/login-space';
import { chooseSpace, otherPlatform } from './choose-space';
import { LoginPage } from './login-page';
import { plainLogin, typeOfLogin } from './login-type';
import { PasswordReset } from './password-reset';

/** Finds out which space a login opens, and where. */
@Injectable()
export class UsernameStep {
  private readonly page = inject(LoginPage);
  private readonly passwordReset = inject(PasswordReset);
  private readonly loginService = inject(LoginService);
  private readonly platform = inject(PlatformService);
  private readonly environment = inject(ENVIRONMENT);
  private readonly popup = inject(PopupService);
  private readonly translate = inject(TranslateService);

  async validateUsername(typed: string): Promise<void> {
    const { page } = this;
    page.message.set(null);
    const login = plainLogin(typed);
    if (!login || !page.isCaptchaSolved()) return;

    page.username.set(login);
    page.loginType.set(typeOfLogin(login));
    const space = await this.findSpace(login);
    if (space.success) this.open(space.data, login);
    else this.explain(space.data);
  }

  /** The space that a login opens. Its address is kept, as it tells the edition. */
  async findSpace(login: string): Promise<ServiceResult<LoginSpace>> {
    const { page } = this;
    const result = await page.whileBusy(() =>
      this.loginService.getLoginRedirect(login, page.captchaAnswer() ?? ''),
    );
    if (!result.success) return result;
    if (!result.data.length) return { success: false };
    const space = chooseSpace(result.data, page.isDrhPlatform);
    page.spaceAddress.set(space.redirectUrl);
    return { success: true, data: space };
  }

  /** The help for somebody who has never signed in. */
  newClient(onDismiss?: () => void): void {
    const text = (key: string) => this.translate.instant(key) as string;
    const title = text('login.popup.newUser.title');
    const ok = [{ text: 'OK', cssClass: 'button-positive' }];
    if (this.page.isAppMobile) {
      const body = `<img src="assets/images/onboarding/login_${this.page.brand.toLowerCase()}.png" alt=""><h2>${text('login.form.newClient1')}</h2>${text('login.form.newClient.body')}`;
      void this.popup.showPopup(title, body, 'nelvora-mobile-alert employeeArea-popup-login', ok);
      return;
    }
    const language = this.translate.getCurrentLang() === 'fr' ? 'fr' : 'en';
    const suffix = this.platform.isSandrel() ? '_sandrel' : '';
    const body = `<p>${text('login.popup.newUser.content')}</p><img src="assets/images/first-connection-${language}${suffix}.png" alt=""><p>${text('login.popup.newUser.content.detail')}</p>`;
    const classes = 'employeeArea-alert-login employeeArea-popup-login';
    void this.popup.showPopup(title, body, classes, ok, onDismiss);
  }

  private open(space: LoginSpace, login: string): void {
    const { page } = this;
    const elsewhere = this.addressElsewhere(space, login);
    if (elsewhere) {
      this.platform.openUrlInExternalBrowser(elsewhere);
      return;
    }
    page.appType.set(space.type);
    const isNew = space.topActiv === 'N' && page.loginType() === 'emailAddress';
    if (isNew) this.passwordReset.forgotPassword(true);
    else page.show('password');
  }

  /** Where the login has to be typed again, when its space is not served here. */
  private addressElsewhere({ type, version, redirectUrl }: LoginSpace, login: string) {
    // Written plainly, the "+" of an address would arrive as a blank.
    const encoded = pathSegment(login);
    if (version === 1) return redirectUrl + (redirectUrl.endsWith('?login=') ? encoded : '');
    const { environment, page, platform } = this;
    const address =
      page.isAppMobile && type === 'espacePreAdhesion'
        ? environment.webAppUrl
        : otherPlatform(type, page.isDrhPlatform, platform.isBenefitsUrl(), environment);
    return address && `${address}/#/login?id=${encoded}`;
  }

  private isEmailForEnrolment(): boolean {
    return this.page.step() === 'adhesion' && this.page.loginType() === 'emailAddress';
  }

  explain(refusal: unknown): void {
    const { page } = this;
    if ((refusal as ZephAnswer | undefined)?.context?.status === '01') {
      if (page.isAppMobile) page.tellPhone('login.form.error.usernameFailed2');
      else page.message.set(this.isEmailForEnrolment() ? 'emailForEnrolment' : 'usernameNotFound');
    } else if (page.needCaptcha && refusalReason(refusal as TokenReply) === BAD_CAPTCHA) {
      page.captchaRefused();
    } else page.serverFailed(refusal);
  }
}
