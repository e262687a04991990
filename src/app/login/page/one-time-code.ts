import type { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { ErrorService } from '@app/core/popup/error-service';
import { UIService } from '@app/core/popup/ui-service';
import {
  AuthentificationService,
  type SignInChallenge,
} from '@app/core/session/authentification-service';
import { LoginPage } from './login-page';

/** The code that the gateway sends by SMS or e-mail before it opens the session. */
@Injectable()
export class OneTimeCode {
  private readonly page = inject(LoginPage);
  private readonly authentification = inject(AuthentificationService);
  private readonly ui = inject(UIService);
  private readonly errors = inject(ErrorService);
  private readonly translate = inject(TranslateService);
  private readonly environment = inject(ENVIRONMENT);
  private tokenMFA = '';

  /** The user is asking for another code: the field waits, a captcha shows. */
  readonly newCode = signal(false);

  ask(challenge: SignInChallenge): void {
    this.tokenMFA = challenge.tokenMFA;
    this.newCode.set(false);
    this.page.show('code');
    this.showMFAPopup(challenge);
  }

  /** Whether the code opened the session. */
  async validateMFA(code: string): Promise<boolean> {
    const { page } = this;
    page.message.set(null);
    if (this.newCode()) return false;
    if (!code) {
      page.message.set('codeRefused');
      return false;
    }
    page.keepSpace();
    const { success, data } = await page.whileBusy(() =>
      this.authentification.validateMFA(this.tokenMFA, code),
    );
    if (success) return true;
    const failure = data as HttpErrorResponse | undefined;
    if (!failure || failure.status === 401) page.message.set('codeRefused');
    else {
      const words = failure.status === 403 ? 'error.message.forbidden' : '';
      this.errors.httpError(failure, words && this.translate.instant(words));
    }
    return false;
  }

  /** Says where the code went. */
  private showMFAPopup(challenge: SignInChallenge): void {
    const { otpCodeTransmissionStatus: status, phoneNumber, mailRecipient } = challenge;
    const [channel, values] =
      status === 'SMS' && phoneNumber?.length
        ? ['sms', { phoneNumber: phoneNumber[0] }]
        : status === 'MAIL_INSTEAD_OF_SMS' && mailRecipient
          ? ['mail.backup', { mailRecipient }]
          : ['mail', { mailRecipient }];
    const text = (part: string) => {
      const key = `mfa.otp.code.${channel}.${part}`;
      const translated = this.translate.instant(key, values) as string;
      if (!translated.includes('mfa.otp.code')) return translated;
      // Some of these texts exist in the default language alone.
      this.translate.use(this.environment.defaultLang);
      return this.translate.instant(key, values) as string;
    };
    this.ui.showAlert(text('title'), text('message'));
  }
}
