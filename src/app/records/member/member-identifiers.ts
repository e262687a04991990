import { Injectable, inject } from '@angular/core';
import { BackOffice, FORM_URLENCODED, JSON_UTF8 } from '@app/core/http/back-office';
import { mayHaveArrived } from '@app/core/http/may-have-arrived';
import type { ServiceResult } from '@app/core/http/service-result';
import { SessionOver } from '@app/core/http/session-over';
import {
  type ZephAnswer,
  isZephOk,
  isZephRefusal,
  zephErrorLabel,
} from '@app/core/http/zeph-context';
import { serializeObj } from '@app/core/reference/texts';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { SecureLogin } from '@app/core/session/secure-login';
import {
  BAD_CAPTCHA,
  type TokenResponse,
  WRONG_CREDENTIALS,
  refusalReason,
} from '@app/core/session/token-response';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { rememberNewLogin } from '../login/remembered-login';

/** Changes of the identifiers that the member signs in with, here and at the job centre. */
@Injectable({ providedIn: 'root' })
export class MemberIdentifiers {
  private readonly backOffice = inject(BackOffice);
  private readonly authentification = inject(AuthentificationService);
  private readonly storage = inject(LocalStorageService);
  private readonly secureLogin = inject(SecureLogin);

  /** A changed login ends the session: the member signs in again with the new one. */
  async newLogin(newLogin: string): Promise<ServiceResult> {
    const result = await this.changeAtGateway({ newLogin });
    if (result.success) {
      rememberNewLogin(this.storage, newLogin);
      // As the sign-in writes it: the choice for face or finger goes with the login.
      await this.secureLogin.change({ username: newLogin.toLowerCase() });
      this.authentification.clearSession();
    }
    return result;
  }

  async setNewPassword(newPassword: string): Promise<ServiceResult> {
    const result = await this.changeAtGateway({ newPassword });
    if (result.success) await this.secureLogin.change({ password: newPassword });
    return result;
  }

  /** Changes the login of a first sign-in, then signs in with it. */
  async updateLogin(newLogin: string, password: string, captcha: string): Promise<ServiceResult> {
    const change = await this.changeAtBackOffice({ newLogin });
    if (change.data instanceof SessionOver) return change;
    if (!change.success && !mayHaveArrived(change)) return change;
    const signIn = await this.authentification.login(newLogin, password, captcha);
    // Where the answer was lost, the sign-in tells whether the new login counts.
    if (!change.success && signIn.success === false) return change;
    rememberNewLogin(this.storage, newLogin);
    return signIn.success ? { success: true } : { success: false, data: signIn };
  }

  /** Changes the password of a first sign-in, once the old one is proven. */
  async updatePassword(
    login: string,
    oldPassword: string,
    newPassword: string,
    captcha: string,
  ): Promise<ServiceResult> {
    if (oldPassword === newPassword) return { success: true };
    const proof = await this.provePassword(login, oldPassword, captcha);
    return proof.success ? this.changeAtBackOffice({ newPassword }) : proof;
  }

  /** Whether the open session belongs to whoever knows this password. Unlike a sign-in, it sends no code. */
  async provePassword(login: string, password: string, captcha: string): Promise<ServiceResult> {
    const reply = await this.backOffice.post<TokenResponse | null>(
      '/zeph/token-recaptcha',
      serializeObj(this.authentification.passwordGrantForm(login, password, captcha)),
      { authorization: 'Basic', contentType: FORM_URLENCODED },
    );
    // The gateway repeats the session's own token for the right password.
    if (reply.success && reply.data?.access_token === this.authentification.getAccessToken()) {
      return { success: true };
    }
    const error = refusalReason(reply.data);
    if (error === BAD_CAPTCHA) return { success: false, error };
    if (!reply.success && error !== WRONG_CREDENTIALS) return reply;
    return { success: false, error: WRONG_CREDENTIALS };
  }

  /** The job centre's identifiers, which prove that the member may keep the cover. */
  async verifyPoleEmploi(
    loginPoleEmploi: string,
    passwordPoleEmploi: string,
    codePostalePoleEmploi: string,
    typeMaj: boolean,
  ): Promise<{ success: boolean; errorLabel: string }> {
    const { success, data } = await this.backOffice.post<ZephAnswer | null>(
      '/zeph/update-identifiants-pole-emploi',
      {
        loginPoleEmploi,
        passwordPoleEmploi,
        codePostalePoleEmploi,
        connectionPoleEmploi: 'O',
        typeMaj,
      },
    );
    return success
      ? { success: isZephOk(data), errorLabel: zephErrorLabel(data) }
      : { success, errorLabel: zephErrorLabel(data.error) };
  }

  private changeAtBackOffice(change: object) {
    return this.backOffice.post('/backoffice/api/maj-ident', change, { contentType: JSON_UTF8 });
  }

  /** The gateway refuses in an answer, too. */
  private async changeAtGateway(change: object): Promise<ServiceResult> {
    const reply = await this.backOffice.post<ZephAnswer | null>('/zeph/maj-ident', change, {
      contentType: JSON_UTF8,
    });
    const isRefused = reply.success && isZephRefusal(reply.data);
    return isRefused ? { success: false, data: reply.data } : reply;
  }
}
