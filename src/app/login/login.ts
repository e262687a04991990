import { Location } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  DestroyRef,
  afterNextRender,
  inject,
} from '@angular/core';
import { Router } from '@angular/router';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { PlatformService } from '@app/core/platform/platform-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { SessionRecord } from '@app/core/session/session-record';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { Footer } from '@app/frame/footer/footer';
import { HelpButton } from '@app/frame/help-button/help-button';
import { Lang } from '@app/frame/lang/lang';
import { LoginLogo } from '@app/frame/logos/login-logo';
import { AdhesionForm } from './forms/adhesion-form';
import { AutologinForm } from './forms/autologin-form';
import { CreateLoginForm } from './forms/create-login-form';
import { ForgotUsername } from './forms/forgot-username';
import { HierarchyForm } from './forms/hierarchy-form';
import { MfaForm } from './forms/mfa-form';
import { PasswordForm } from './forms/password-form';
import { ResetPassword } from './forms/reset-password';
import { UsernameForm } from './forms/username-form';
import { AppPromotion } from './frame/app-promotion';
import { Autologin } from './page/autologin';
import { CreateLogin } from './page/create-login';
import { ForgotUsernameRequest } from './page/forgot-username-request';
import { LoginPage } from './page/login-page';
import { OneTimeCode } from './page/one-time-code';
import { PasswordReset } from './page/password-reset';
import { PhoneSignIn } from './page/phone-sign-in';
import { PhoneStart } from './page/phone-start';
import { SignIn } from './page/sign-in';
import { SpaceSignIns } from './page/space-sign-ins';
import { UsernameStep } from './page/username-step';
import { AppLogin } from './phone/app-login';

const rememberedLogin = 'rememberMe.emailAddress';
/** Pages of people who signed in without an e-mail address and a password of theirs. */
const invited = /^\/(espace-adhesion|dispense)\//;

/**
 * The door of the member space. The page opens in the step that its address names; each step's form
 * asks the part of the page that its subject belongs to.
 */
@Component({
  selector: 'quorvane-login',
  imports: [
    AdhesionForm,
    AppLogin,
    AppPromotion,
    AutologinForm,
    CreateLoginForm,
    Footer,
    ForgotUsername,
    HelpButton,
    HierarchyForm,
    Lang,
    LoginLogo,
    MfaForm,
    PasswordForm,
    ResetPassword,
    UsernameForm,
  ],
  templateUrl: './login.html',
  styleUrl: './login.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [
    LoginPage,
    UsernameStep,
    SignIn,
    SpaceSignIns,
    OneTimeCode,
    CreateLogin,
    PasswordReset,
    ForgotUsernameRequest,
    Autologin,
    PhoneSignIn,
    PhoneStart,
  ],
})
export class Login {
  protected readonly page = inject(LoginPage);
  private readonly autologin = inject(Autologin);
  private readonly passwordReset = inject(PasswordReset);
  private readonly phoneStart = inject(PhoneStart);
  private readonly platform = inject(PlatformService);
  private readonly session = inject(SessionRecord);
  private readonly storage = inject(LocalStorageService);
  private readonly router = inject(Router);
  private readonly location = inject(Location);
  private readonly authentification = inject(AuthentificationService);
  protected readonly environment = inject(ENVIRONMENT);
  protected readonly version = this.platform.getVersion();
  private readonly address = inject(DOCUMENT).location.hash;

  constructor() {
    const expired = this.address.includes('session-expire');
    if (expired) {
      this.session.leave();
      // After a reload, its person may be there already.
      afterNextRender(() => void this.authentification.followPerson());
    } else if (this.endsSession()) this.page.endSession();
    // Whoever has signed in before the answer comes hears nothing of it.
    void this.platform.ifMaintenance(
      () => void this.router.navigateByUrl('/maintenance'),
      inject(DestroyRef),
    );
    this.platform.redirectIfIE();
    this.openStep(expired);
    if (this.page.isAppMobile) void this.phoneStart.start();
  }

  /** Whoever opens the door ends the session, in all tabs; whoever stands there already only their own. */
  private endsSession(): boolean {
    const before = this.router.lastSuccessfulNavigation()?.finalUrl?.toString() ?? '';
    return before.startsWith('/login') ? this.session.isOwn() : !this.autologin.isEnrolling;
  }

  private openStep(expired: boolean): void {
    const { page } = this;
    if (expired) {
      page.message.set(invited.test(this.session.leftAt()) ? 'expiredEnrolment' : 'expiredSession');
      // Signing in empties it, and keeps it for a ticked box alone.
      page.rememberMe.set(!!this.storage.getData(rememberedLogin));
    } else if (this.address.includes('forgot-username')) page.show('forgotUsername');
    else if (this.passwordReset.link) {
      page.show('resetPassword');
      // A page of its own to the router, which would make it anew.
      afterNextRender(() => this.location.replaceState('/login'));
    } else if (this.autologin.start()) afterNextRender(() => this.forgetLink());
    else this.rememberedLogin();
  }

  /** It would let the next person at this browser in. */
  private forgetLink(): void {
    void this.router.navigateByUrl('/login', { replaceUrl: true });
  }

  private rememberedLogin(): void {
    const remembered = this.storage.getData(rememberedLogin);
    if (!remembered) return;
    this.page.username.set(remembered);
    this.page.rememberMe.set(true);
    this.page.loginType.set('emailAddress');
  }
}
