import { HttpClient, HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { apiOptions, apiResponseOptions } from '@app/core/http/api-options';
import { type ServiceResult, toServiceResult } from '@app/core/http/service-result';
import { isZephOk } from '@app/core/http/zeph-context';
import { PlatformService } from '@app/core/platform/platform-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { SessionRecord } from '@app/core/session/session-record';
import { BAD_CAPTCHA, WRONG_CREDENTIALS, refusalReason } from '@app/core/session/token-response';
import { UserService } from '@app/core/session/user-service';
import { EmployeeAreaUserService } from '../member/employee-area-user-service';
import {
  type UserRightsAnswer,
  type UserRightsResponse,
  readUserRights,
} from '../member/user-rights';
import { type LoginRedirectResponse, type LoginSpace, spacesOf } from './login-space';

/** "The change is made, sign in again." */
const backToLogin = 'back-login';

const resetPage = '/#/login/reset-password';

/** The back office's side of signing in, tokens aside: spaces, rights, lost and changed logins. */
@Injectable({ providedIn: 'root' })
export class LoginService {
  private readonly http = inject(HttpClient);
  private readonly environment = inject(ENVIRONMENT);
  private readonly platform = inject(PlatformService);
  private readonly session = inject(SessionRecord);
  private readonly userService = inject(UserService);
  private readonly authentification = inject(AuthentificationService);
  private readonly member = inject(EmployeeAreaUserService);
  private readonly translate = inject(TranslateService);

  /** The spaces of a login. A failure's `data` is the gateway's answer, or the failed request. */
  async getLoginRedirect(login: string, captcha: string): Promise<ServiceResult<LoginSpace[]>> {
    const result = await toServiceResult(
      firstValueFrom(
        this.http.post<LoginRedirectResponse>(
          '/zeph/redirect',
          {
            captcha,
            domain: this.platform.getDomain(),
            login: this.userService.getNineNumbersZephLoginOrLowerLogin(login),
            session: 'Tavo',
          },
          apiOptions({ open: true }),
        ),
      ),
    );
    if (!result.success) return result;
    return isZephOk(result.data)
      ? { success: true, data: spacesOf(result.data) }
      : { success: false, data: result.data };
  }

  /** Asks for an e-mail with a link to a new password. */
  async forgotPassword(mail: string, captcha: string): Promise<ServiceResult> {
    const { drhWebAppUrl, webAppUrl } = this.environment;
    const result = await this.postMember('resetPassword', {
      mail,
      urlReset: (this.platform.isDrhPlatform() ? drhWebAppUrl : webAppUrl) + resetPage,
      type: this.userType(),
      captcha,
    });
    if (!result.success) return { success: false, error: result.data };
    return result.data.status === 200 ? { success: true } : { success: false, data: result.data };
  }

  /** Asks for a message with the login; `statusCode` tells why none will come. */
  async sendForgotUsername(
    nom: string,
    prenom: string,
    numSS: string,
    mail: string,
  ): Promise<ServiceResult> {
    const { data } = await this.postMember('resetId', {
      nom,
      prenom,
      numSS,
      mail,
      urlReset: this.environment.webAppUrl + resetPage,
      type: this.userType(),
    });
    return data.status === 200
      ? { success: true }
      : { success: false, statusCode: data.status || 500 };
  }

  /** The answer about a reset link, or the failure that says why the link no longer holds. */
  async modeChangePassword(id: string, token: string): Promise<unknown> {
    const { data } = await toServiceResult(
      firstValueFrom(
        this.http.get(
          `/backoffice/api/member/changePassword?id=${id}&token=${token}`,
          apiOptions({ open: true }),
        ),
      ),
    );
    return data;
  }

  /** Saves the new password that a reset link allows. */
  async savePassword(
    password: string,
    type: string,
    login: string,
    token: string,
    captcha: string,
  ): Promise<ServiceResult> {
    const fields = { password, type, login, token, captcha };
    const { data } = await this.postMember('savePassword', fields);
    return data.status === 200 ? { success: true } : { success: false, data };
  }

  /**
   * At the first sign-in, a new login and password replace those that the member received. Once the
   * login has changed the old one is gone: whatever fails then, the member has to sign in again.
   */
  async updateLogin(
    currentLogin: string,
    newLogin: string,
    currentPassword: string,
    newPassword: string,
    captcha: string,
  ): Promise<ServiceResult> {
    const login = newLogin || currentLogin;
    const change = await this.member.updateLogin(login, currentPassword, captcha);
    if (change.data instanceof HttpErrorResponse) return change;

    this.authentification.dropPendingSignIn();
    const { success } = change.success
      ? await firstValueFrom(
          this.member.updatePassword(login, currentPassword, newPassword, captcha),
        )
      : { success: currentPassword === newPassword };
    return { success, data: backToLogin };
  }

  /** Changes the login of an open session, which only its owner may do. */
  async newLogin(
    currentLogin: string,
    newLogin: string,
    currentPassword: string,
    _currentPasswordAgain: string,
    captcha: string,
  ): Promise<ServiceResult> {
    const refusal = await this.refusePassword(currentLogin, currentPassword, captcha);
    return refusal ?? this.sendBackToLogin(await this.member.newLogin(newLogin));
  }

  /** Changes the password of an open session, which only its owner may do. */
  async newPassword(
    login: string,
    _loginAgain: string,
    currentPassword: string,
    newPassword: string,
    captcha: string,
  ): Promise<ServiceResult> {
    const refusal = await this.refusePassword(login, currentPassword, captcha);
    return refusal ?? this.sendBackToLogin(await this.member.setNewPassword(newPassword));
  }

  async getUserRights(): Promise<ServiceResult<UserRightsResponse>> {
    const regime = await firstValueFrom(this.member.getRegime());
    if (!regime.success) return { success: false };
    const result = await toServiceResult(
      firstValueFrom(
        this.http.post<UserRightsAnswer | null>(
          '/zeph/user-rights',
          {
            regime: regime.data?.idProduitRegime,
            idAdherent: this.session.readSession().idAdherent,
          },
          apiOptions(),
        ),
      ),
    );
    return result.success
      ? { success: true, data: readUserRights(result.data, this.platform.isBenefits()) }
      : { success: false, error: result.data };
  }

  /** Why the change may not be made; nothing when the password is right. */
  private async refusePassword(
    login: string,
    password: string,
    captcha: string,
  ): Promise<ServiceResult | null> {
    const { success, response } = await this.authentification.generateAccessToken(
      login,
      password,
      captcha,
    );
    if (success) {
      // A code may have been asked for: the question alone proves the password.
      this.authentification.dropPendingSignIn();
      return null;
    }
    const error = refusalReason(response);
    switch (error) {
      case BAD_CAPTCHA:
        return { success, error, message: error };
      case WRONG_CREDENTIALS:
        return {
          success,
          error,
          message: this.translate.instant('employeeArea.account.setting.loginError'),
        };
      default:
        return { success, data: response };
    }
  }

  private sendBackToLogin(change: ServiceResult): ServiceResult {
    return change.success ? { success: true, data: backToLogin } : change;
  }

  /** Who a reset link is for: "U" an HR user, "A" a member. */
  private userType(): 'U' | 'A' {
    return this.platform.isDrhPlatform() ? 'U' : 'A';
  }

  /** A request of somebody who cannot sign in; a failure has a status as well. */
  private async postMember(operation: string, fields: object) {
    const result = await toServiceResult(
      firstValueFrom(
        this.http.post(
          `/backoffice/api/member/${operation}`,
          { domain: this.platform.getDomain(), ...fields },
          apiResponseOptions({ open: true }),
        ),
      ),
    );
    return result.success ? result : { ...result, data: result.data as HttpErrorResponse };
  }
}
