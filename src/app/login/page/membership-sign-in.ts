import { Injectable, inject } from '@angular/core';
import { ErrorService } from '@app/core/popup/error-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { MembershipAuthentificationService } from '@app/records/enrolment/membership-authentification-service';
import { MembershipUserService } from '@app/records/enrolment/membership-user-service';
import { maskDate, toIsoDay } from '@app/ui/date-field/date-mask';
import { LoginPage } from './login-page';

/** Signs in invited employees, and opens the step that their enrolment has reached. */
@Injectable()
export class MembershipSignIn {
  private readonly page = inject(LoginPage);
  private readonly authentification = inject(AuthentificationService);
  private readonly users = inject(MembershipUserService);
  private readonly steps = inject(MembershipAuthentificationService);
  private readonly errors = inject(ErrorService);
  private readonly storage = inject(LocalStorageService);

  async membershipAuthentification(): Promise<void> {
    const { page } = this;
    const isNumber = page.loginType() === 'socialSecurityNumber';
    const password = isNumber ? birthDatePassword(page.password()) : page.password();
    const result = await page.whileBusy(() => this.signIn(page.username(), password));
    if (result.success) await this.membershipChooseStep(page.username());
    else page.signInRefused(result.response);
  }

  /** This space knows no one-time codes: asked for one, it takes the password as refused. */
  async signIn(login: string, password: string) {
    const captcha = this.page.captchaAnswer() ?? '';
    this.page.keepSpace();
    const result = await this.authentification.login(login, password, captcha);
    if ('tokenMFA' in result) return { success: false as const, response: undefined };
    if (result.success) this.storage.saveData('accountType', 'membership');
    return result;
  }

  async membershipChooseStep(login: string): Promise<void> {
    const { page } = this;
    await page.whileBusy(async () => {
      const result = await page.unlessLeft(this.users.getUser(login));
      if (!this.errors.isDone(result)) return;
      await page.unlessLeft(this.users.getConsoleCms());
      if (await this.authentification.comeBack()) return;
      const isOpen = await this.steps.stepRedirection(result.user, false);
      if (!isOpen) page.message.set('serverFailed');
    });
  }
}

/** A birth date, typed with its slashes or without, as the gateway takes it. */
export function birthDatePassword(typed: string): string {
  return toIsoDay(maskDate(typed).text);
}
