import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { enterArea } from '@app/core/session/enter-area';
import { SessionRecord } from '@app/core/session/session-record';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import type { DrhHierarchy } from '@app/records/company/drh-hierarchy';
import { LoginPage } from './login-page';
import { OneTimeCode } from './one-time-code';
import { PhoneSignIn } from './phone-sign-in';
import { SpaceSignIns } from './space-sign-ins';
import { UsernameStep } from './username-step';

/** Signs in with the password, in the space that the username step chose. */
@Injectable()
export class SignIn {
  private readonly page = inject(LoginPage);
  private readonly oneTimeCode = inject(OneTimeCode);
  private readonly phoneSignIn = inject(PhoneSignIn);
  private readonly usernameStep = inject(UsernameStep);
  private readonly spaces = inject(SpaceSignIns);
  private readonly authentification = inject(AuthentificationService);
  private readonly platform = inject(PlatformService);
  private readonly session = inject(SessionRecord);
  private readonly storage = inject(LocalStorageService);
  private readonly translate = inject(TranslateService);
  private readonly router = inject(Router);

  async validatePassword(typed: string): Promise<void> {
    const { page } = this;
    page.message.set(null);
    // No password has blanks: one at its end was copied along.
    const password = typed.trim();
    if (!password) return;
    page.password.set(password);
    // Written again only once the sign-in has succeeded with the box ticked.
    this.storage.saveData('rememberMe.emailAddress', '');
    await this.authenticate();
  }

  /** `ignoreMfaSms` asks for a one-time code by e-mail. */
  async authenticate(ignoreMfaSms = false): Promise<void> {
    const { page } = this;
    if (page.appType() === 'espacePreAdhesion') {
      await (await this.spaces.membership())?.membershipAuthentification();
      return;
    }
    const isHr = page.appType() === 'espaceDrh';
    // Fetched first: a one-time code could not be sent again because of what comes after it.
    if (isHr && !(await this.spaces.hr())) return;
    page.username.update((username) => username.toLowerCase());
    page.keepSpace();
    const result = await page.whileBusy(() =>
      this.authentification.login(
        page.username(),
        page.password(),
        page.captchaAnswer() ?? '',
        !isHr && ignoreMfaSms,
      ),
    );
    if ('tokenMFA' in result) this.oneTimeCode.ask(result);
    else if (result.success) await this.land();
    else page.signInRefused(result.response);
  }

  /** After the code: the same landing as after a password alone. */
  async validateMFA(code: string): Promise<void> {
    if (await this.oneTimeCode.validateMFA(code)) await this.land();
  }

  /** The first call shows the captcha of the new code, the second one signs in again for it. */
  sendNewCode(): void {
    if (this.page.hideSubmitBtn()) return;
    if (this.oneTimeCode.newCode()) {
      if (!this.page.isCaptchaSolved()) return;
      this.oneTimeCode.newCode.set(false);
      this.page.request(() => this.authenticate(true));
    } else {
      this.oneTimeCode.newCode.set(true);
      this.page.message.set(null);
      this.page.askForCaptchaAgain();
    }
  }

  /** Signs in the member whom the phone has recognised. */
  biometricAuth(): void {
    this.page.request(() => this.signInStoredMember());
  }

  private async signInStoredMember(): Promise<void> {
    const { page } = this;
    const stored = await page.whileBusy(() => this.phoneSignIn.recognise());
    if (!stored) return;
    const space = await this.usernameStep.findSpace(stored.username);
    if (!space.success) return this.usernameStep.explain(space.data);
    page.username.set(stored.username);
    page.password.set(stored.password);
    page.loginType.set('emailAddress');
    await this.authenticate();
  }

  private async land(): Promise<void> {
    const { page } = this;
    const isHr = page.appType() === 'espaceDrh';
    this.storage.saveData('accountType', isHr ? 'drh' : 'employee');
    if (page.rememberMe()) this.storage.saveData('rememberMe.emailAddress', page.username());
    if (!isHr) await this.phoneSignIn.remember(page.username(), page.password());

    if (page.loginType() !== 'emailAddress') {
      page.askForCaptchaAgain();
      page.show('createLogin');
    } else if (isHr) {
      await (await this.spaces.hr())?.displaySelectHierarchies();
    } else await this.openMemberArea();
  }

  private async openMemberArea(): Promise<void> {
    const { page } = this;
    const linked = this.session.takePlace();
    // A link into another area would be refused by its guard, and saved again.
    const screen = linked.startsWith('/mon-espace/') ? linked : '/mon-espace/tableau-de-bord';
    const address = this.enableOnboarding() ? '/onboarding' : screen;
    await page.whileBusy(() => enterArea(this.router, address));
    // Whoever chose another address meanwhile is on the way there.
    if (this.router.currentNavigation()) return;

    // Still here: the member's data could not be had, as a popup says.
    page.editUsername();
  }

  private enableOnboarding(): boolean {
    return (
      this.page.isAppMobile &&
      this.phoneSignIn.isFirstAppConnection() &&
      this.translate.getCurrentLang() === 'fr' &&
      !this.platform.isBenefits()
    );
  }

  async selectHierarchyDrh(company: DrhHierarchy): Promise<void> {
    await (await this.spaces.hr())?.selectHierarchyDrh(company);
  }
}
