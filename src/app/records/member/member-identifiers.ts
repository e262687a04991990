import { HttpClient, HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { type Observable, defer, firstValueFrom } from 'rxjs';
import {
  FORM_URLENCODED,
  JSON_UTF8,
  apiOptions,
  apiResponseOptions,
} from '@app/core/http/api-options';
import { serverErrorBody } from '@app/core/http/server-error-body';
import { type ServiceResult, toServiceResult } from '@app/core/http/service-result';
import { markExplained } from '@app/core/http/was-explained';
import {
  type ZephAnswer,
  isZephOk,
  isZephRefusal,
  zephErrorLabel,
} from '@app/core/http/zeph-context';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { serializeObj } from '@app/core/reference/texts';
import { AuthentificationService } from '@app/core/session/authentification-service';
import {
  type TokenReply,
  type TokenResponse,
  WRONG_CREDENTIALS,
} from '@app/core/session/token-response';

/** `response` tells a refused captcha from a wrong password. */
export type PasswordChange = ServiceResult & { response?: TokenResponse };

/** Changes of the identifiers that the member signs in with, here and at the job centre. */
@Injectable({ providedIn: 'root' })
export class MemberIdentifiers {
  private readonly http = inject(HttpClient);
  private readonly authentification = inject(AuthentificationService);
  private readonly errors = inject(ErrorService);
  private readonly loader = inject(LoaderService);
  private readonly translate = inject(TranslateService);

  /** A changed login ends the session: the member signs in again with the new one. */
  async newLogin(newLogin: string): Promise<ServiceResult> {
    const result = await this.changeAtGateway({ newLogin });
    if (result.success) this.authentification.clearSession();
    return result;
  }

  async setNewPassword(newPassword: string): Promise<ServiceResult> {
    const result = await this.changeAtGateway({ newPassword });
    if (!result.success && serverErrorBody(result.data).code === 'UNAUTHORIZED_CHARACTER') {
      markExplained(result.data as HttpErrorResponse);
      this.errors.showError(
        this.translate.instant('login.popup.error.unauthorizedCharacter.title'),
        this.translate.instant('login.popup.error.unauthorizedCharacter.body'),
      );
      this.loader.hide();
    }
    return result;
  }

  /** Changes the login of a first sign-in, then signs in with it. */
  async updateLogin(newLogin: string, password: string, captcha: string): Promise<ServiceResult> {
    const change = await this.changeAtBackOffice({ newLogin });
    if (!change.success) return change;
    const signIn = await this.authentification.login(newLogin, password, captcha);
    return signIn.success ? change : { success: false, data: signIn };
  }

  /** Changes the password of a first sign-in, once the old one is proven. */
  updatePassword(
    login: string,
    oldPassword: string,
    newPassword: string,
    captcha: string,
  ): Observable<PasswordChange> {
    return defer(() => this.changePassword(login, oldPassword, newPassword, captcha));
  }

  /** The job centre's identifiers, which prove that the member may keep the cover. */
  async verifyPoleEmploi(
    loginPoleEmploi: string,
    passwordPoleEmploi: string,
    codePostalePoleEmploi: string,
    typeMaj: boolean,
  ): Promise<{ success: boolean; errorLabel: string }> {
    const { success, data } = await toServiceResult(
      firstValueFrom(
        this.http.post<ZephAnswer>(
          '/zeph/update-identifiants-pole-emploi',
          {
            loginPoleEmploi,
            passwordPoleEmploi,
            codePostalePoleEmploi,
            connectionPoleEmploi: 'O',
            typeMaj,
          },
          apiOptions(),
        ),
      ),
    );
    return success
      ? { success: isZephOk(data), errorLabel: zephErrorLabel(data) }
      : { success, errorLabel: zephErrorLabel((data as HttpErrorResponse).error) };
  }

  private async changePassword(
    login: string,
    oldPassword: string,
    newPassword: string,
    captcha: string,
  ): Promise<PasswordChange> {
    if (oldPassword === newPassword) return { success: true };
    const reply = await this.proveOldPassword(login, oldPassword, captcha);
    // The gateway repeats the session's own token for the right password.
    if ((reply as TokenResponse)?.access_token === this.authentification.getAccessToken()) {
      return this.changeAtBackOffice({ newPassword });
    }
    return {
      success: false,
      message: this.translate.instant('employeeArea.account.setting.loginError'),
      error: WRONG_CREDENTIALS,
      response: reply instanceof HttpErrorResponse ? reply.error : reply,
    };
  }

  private async proveOldPassword(
    login: string,
    password: string,
    captcha: string,
  ): Promise<TokenReply> {
    const form = this.authentification.passwordGrantForm(login, password, captcha);
    const { data } = await toServiceResult(
      firstValueFrom(
        this.http.post<TokenResponse>(
          '/zeph/token-recaptcha',
          serializeObj(form),
          apiOptions({ authorization: 'Basic', contentType: FORM_URLENCODED }),
        ),
      ),
    );
    return data as TokenReply;
  }

  private changeAtBackOffice(change: object) {
    return toServiceResult(
      firstValueFrom(
        this.http.post('/backoffice/api/maj-ident', change, apiOptions({ contentType: JSON_UTF8 })),
      ),
    );
  }

  private async changeAtGateway(change: object) {
    const result = await toServiceResult(
      firstValueFrom(
        this.http.post<ZephAnswer>(
          '/zeph/maj-ident',
          change,
          apiResponseOptions({ contentType: JSON_UTF8 }),
        ),
      ),
    );
    const isRefused = result.success && isZephRefusal(result.data.body);
    return isRefused ? { success: false as const, data: result.data as unknown } : result;
  }
}
