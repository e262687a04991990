import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { BackOffice } from '@app/core/http/back-office';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { isZephOk } from '@app/core/http/zeph-context';
import { PlatformService } from '@app/core/platform/platform-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { SessionRecord } from '@app/core/session/session-record';
import {
  type TokenReply,
  WRONG_CREDENTIALS,
  refusalReason,
} from '@app/core/session/token-response';
import { UserService } from '@app/core/session/user-service';
import { EmployeeAreaUserService } from '../member/employee-area-user-service';
import {
  type UserRightsAnswer,
  type UserRightsResponse,
  readUserRights,
} from '../member/user-rights';
import { backToLogin } from './credential-refusals';
import { type LoginRedirectResponse, type LoginSpace, spacesOf } from './login-space';

const resetPage = '/#/login/reset-password';

/** The back office's side of signing in, tokens aside: spaces, rights, lost and changed logins. */
@Injectable({ providedIn: 'root' })
export class LoginService {
  private readonly backOffice = inject(BackOffice);
  private readonly environment = inject(ENVIRONMENT);
  private readonly platform = inject(PlatformService);
  private readonly session = inject(SessionRecord);
  private readonly userService = inject(UserService);
  private readonly authentification = inject(AuthentificationService);
  private readonly member = inject(EmployeeAreaUserService);

  /** The spaces of a login. A failure's `data` is the gateway's answer, or the failed request. */
  async getLoginRedirect(login: string, captcha: string): Promise<ServiceResult<LoginSpace[]>> {
    const reply = await this.backOffice.post<LoginRedirectResponse>(
      '/zeph/redirect',
      {
        captcha,
        domain: this.platform.getDomain(),
        login: this.userService.getNineNumbersZephLoginOrLowerLogin(login),
        session: 'Tavo',
      },
      { open: true },
    );
    if (!reply.success) return reply;
    return isZephOk(reply.data)
      ? { success: true, data: spacesOf(reply.data) }
      : { success: false, data: reply.data };
  }

  /** Asks for an e-mail with a link to a new password. */
  forgotPassword(mail: string, captcha: string): Promise<ServiceResult> {
    const { drhWebAppUrl, webAppUrl } = this.environment;
    return this.postMember('resetPassword', {
      mail,
      urlReset: (this.platform.isDrhPlatform() ? drhWebAppUrl : webAppUrl) + resetPage,
      type: this.userType(),
      captcha,
    });
  }

  /** Asks for a message with the login; `statusCode` tells why none will come. */
  sendForgotUsername(
    nom: string,
    prenom: string,
    numSS: string,
    mail: string,
  ): Promise<ServiceResult> {
    return this.postMember('resetId', {
      nom,
      prenom,
      numSS,
      mail,
      urlReset: this.environment.webAppUrl + resetPage,
      type: this.userType(),
    });
  }

  /** Asks about a reset link; the failure says why it no longer holds. */
  modeChangePassword(id: string, token: string): Promise<ServiceResult> {
    // Both are still encoded, as the link had them.
    const path = `/backoffice/api/member/changePassword?id=${id}&token=${token}`;
    return this.backOffice.get(path, { open: true });
  }

  /** Saves the new password that a reset link allows. */
  savePassword(
    password: string,
    type: string,
    login: string,
    token: string,
    captcha: string,
  ): Promise<ServiceResult> {
    return this.postMember('savePassword', { password, type, login, token, captcha });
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
    // A sign-in that waits for a one-time code, or was lost, leaves the open session, which may go on.
    const { response } = (change.data ?? {}) as { response?: TokenReply };
    const isRefused = !change.success && refusalReason(response) === WRONG_CREDENTIALS;
    const { success, data } = isRefused
      ? { success: currentPassword === newPassword }
      : await this.member.updatePassword(login, currentPassword, newPassword, captcha);
    return success ? { success, data: backToLogin } : { success, data: backToLogin, error: data };
  }

  /** Changes the login of an open session, which only its owner may do. */
  async newLogin(
    currentLogin: string,
    newLogin: string,
    currentPassword: string,
    _currentPasswordAgain: string,
    captcha: string,
  ): Promise<ServiceResult> {
    const proof = await this.member.provePassword(currentLogin, currentPassword, captcha);
    return proof.success ? sendBackToLogin(await this.member.newLogin(newLogin)) : proof;
  }

  /** Changes the password of an open session, which only its owner may do. */
  async newPassword(
    login: string,
    _loginAgain: string,
    currentPassword: string,
    newPassword: string,
    captcha: string,
  ): Promise<ServiceResult> {
    const proof = await this.member.provePassword(login, currentPassword, captcha);
    return proof.success ? sendBackToLogin(await this.member.setNewPassword(newPassword)) : proof;
  }

  /** The plan can be asked for before: it needs the session alone, the rights the loaded member as well. */
  async getUserRights(asked = this.member.getRegime()): Promise<ServiceResult<UserRightsResponse>> {
    const regime = await asked;
    if (!regime.success) return regime;
    return readAnswer(
      this.backOffice.post<UserRightsAnswer | null>('/zeph/user-rights', {
        regime: regime.data?.idProduitRegime,
        idAdherent: this.session.readSession().idAdherent,
      }),
      (rights) => readUserRights(rights, this.platform.isBenefits()),
    );
  }

  /** Who a reset link is for: "U" an HR user, "A" a member. */
  private userType(): 'U' | 'A' {
    return this.platform.isDrhPlatform() ? 'U' : 'A';
  }

  /** A request of somebody who cannot sign in. Only a status of 200 grants it. */
  private async postMember(operation: string, fields: object): Promise<ServiceResult> {
    const { data, status } = await this.backOffice.post(
      `/backoffice/api/member/${operation}`,
      { domain: this.platform.getDomain(), ...fields },
      { open: true },
    );
    return status === 200 ? { success: true } : { success: false, data, statusCode: status || 500 };
  }
}

function sendBackToLogin(change: ServiceResult): ServiceResult {
  return change.success ? { success: true, data: backToLogin } : change;
}
