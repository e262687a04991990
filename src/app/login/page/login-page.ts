import { DestroyRef, ErrorHandler, Injectable, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import {
  EMPTY,
  type ObservableInput,
  Subject,
  catchError,
  defer,
  finalize,
  firstValueFrom,
  from,
  takeUntil,
} from 'rxjs';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { PhoneBridge } from '@app/core/platform/phone-bridge';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { PopupService } from '@app/core/popup/popup-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import {
  BAD_CAPTCHA,
  type TokenReply,
  WRONG_CREDENTIALS,
  isRefusal,
  refusalReason,
} from '@app/core/session/token-response';
import { UserService } from '@app/core/session/user-service';
import { SessionRecord } from '@app/core/session/session-record';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { withTexts } from '@app/core/translation/with-texts';
import type { DrhHierarchy } from '@app/records/company/drh-hierarchy';
import type { SpaceType } from '@app/records/login/login-space';
import type { LoginMessage, LoginStep, LoginType } from './login-step';

/** What all steps of one opening of the login page share. */
@Injectable()
export class LoginPage {
  private readonly environment = inject(ENVIRONMENT);
  private readonly platform = inject(PlatformService);
  private readonly popup = inject(PopupService);
  private readonly loader = inject(LoaderService);
  private readonly phone = inject(PhoneBridge);
  private readonly translate = inject(TranslateService);
  private readonly authentification = inject(AuthentificationService);
  private readonly users = inject(UserService);
  private readonly router = inject(Router);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly errors = inject(ErrorService);
  private readonly session = inject(SessionRecord);
  private readonly storage = inject(LocalStorageService);

  readonly isAppMobile = this.platform.isAppMobile();
  readonly isDrhPlatform = this.platform.isDrhPlatform();
  readonly brand = this.platform.getBrandName();
  readonly needCaptcha = this.environment.needCaptcha;

  readonly step = signal<LoginStep>('username');
  readonly message = signal<LoginMessage | null>(null);
  /** A request is running: its step's submit button is away. */
  readonly hideSubmitBtn = signal(false);

  readonly username = signal('');
  readonly password = signal('');
  readonly rememberMe = signal(false);
  readonly loginType = signal<LoginType | false>(false);
  /** The space that the username step chose. */
  readonly appType = signal<SpaceType | ''>('');
  /** The address of that space, which tells the edition. */
  readonly spaceAddress = signal('');
  /** The step in which the login was typed, to go back to. */
  private usernameStep: LoginStep = 'username';

  /** Other tabs may have emptied the storage since the username step, or written the space of their own login. */
  keepSpace(): void {
    this.storage.saveData('rediretUser', this.spaceAddress());
  }

  /** The present step gives way to another one, or the page to another page. */
  private readonly left = new Subject<void>();

  /** The HR manager's companies, to choose from. */
  readonly companies = signal<DrhHierarchy[]>([]);

  /** Sent with each request: empty without a captcha, null once the answer has expired. */
  readonly captchaAnswer = signal<string | null>('');
  readonly visibleCaptcha = signal(this.needCaptcha);

  constructor() {
    inject(DestroyRef).onDestroy(() => {
      this.left.next();
      this.authentification.dropPendingSignIn();
    });
  }

  recaptchaOnSuccess(answer: string | null): void {
    this.captchaAnswer.set(answer);
  }

  /** Whether the step's captcha is solved; a popup asks for it otherwise. */
  isCaptchaSolved(): boolean {
    const isSolved = !this.needCaptcha || !!this.captchaAnswer();
    if (!isSolved) this.showPopup('', 'login.popup.updatepassword.captcha.not');
    return isSolved;
  }

  askForCaptchaAgain(): void {
    this.captchaAnswer.set('');
  }

  /** Shows a step with nothing left of the one before. */
  show(step: LoginStep): void {
    this.left.next();
    if (step === 'username' || step === 'adhesion') this.usernameStep = step;
    this.step.set(step);
    this.message.set(null);
    this.hideSubmitBtn.set(false);
  }

  /** The way back that every step has. The address may name the step, or the area being opened. */
  goBack(): void {
    this.editUsername();
    void this.router.navigateByUrl('/login');
  }

  /** Back to the username step, from any other. An e-mail address stays, to be corrected. */
  editUsername(): void {
    if (this.loginType() === 'socialSecurityNumber') {
      this.username.set('');
      this.loginType.set(false);
    }
    this.typeLoginAgain();
  }

  private typeLoginAgain(): void {
    // The language goes with a member who leaves; whoever types the login again is still here.
    if (this.session.isOwn()) this.endSession('lang');
    else this.authentification.dropPendingSignIn();
    this.password.set('');
    this.askForCaptchaAgain();
    this.show(this.step() === 'adhesion' ? 'username' : this.usernameStep);
  }

  /** Whoever signed in before is gone. */
  endSession(...kept: string[]): void {
    this.authentification.dropPendingSignIn();
    this.users.logout(...kept);
  }

  /** What sending a step's form does. It ends with its work, or with the step. */
  sending(work: () => Promise<unknown>): () => Promise<unknown> {
    return async () => {
      // Something else that the step can ask for is on its way.
      if (this.hideSubmitBtn()) return;
      const sent = from(work()).pipe(
        takeUntil(this.left),
        // Such as a browser whose storage is full.
        catchError((failure: unknown) => {
          this.errorHandler.handleError(failure);
          this.message.set('serverFailed');
          return EMPTY;
        }),
      );
      await firstValueFrom(sent, { defaultValue: null });
    };
  }

  /** The same for what a step's other buttons ask for. */
  request(work: () => Promise<unknown>): void {
    void this.loader.withLoader(this.sending(work));
  }

  /** Runs a call. The step's button is away until it has ended; then as in `unlessLeft`. */
  whileBusy<Result>(work: () => Promise<Result>): Promise<Result> {
    this.hideSubmitBtn.set(true);
    return this.unlessLeft(defer(work).pipe(finalize(() => this.hideSubmitBtn.set(false))));
  }

  /** The answer, if it comes while the step is still there. Nothing follows otherwise. */
  unlessLeft<Result>(answer: ObservableInput<Result>): Promise<Result> {
    return new Promise((resolve, reject) => {
      from(answer).pipe(takeUntil(this.left)).subscribe({ next: resolve, error: reject });
    });
  }

  /** In the phone app, refusals show in the phone's own alert. */
  tellPhone(text: string): void {
    void this.phone.alert(this.translate.instant(text));
  }

  showPopup(title: string, content: string, onDismiss?: () => void): void {
    withTexts(
      this.translate,
      () =>
        void this.popup.showPopup(
          title && this.translate.instant(title),
          content && `<p>${this.translate.instant(content)}</p>`,
          'employeeArea-alert-login employeeArea-popup-login',
          [{ text: 'OK', cssClass: 'button-positive' }],
          onDismiss,
        ),
    );
  }

  /** The step has words of its own for what the back office does not explain. */
  serverFailed(failure: unknown, words: LoginMessage = 'serverFailed'): void {
    if (!this.errors.isExplained(failure)) this.message.set(words);
  }

  /** What a refused password or code shows. */
  signInRefused(response: TokenReply = { error: WRONG_CREDENTIALS }): void {
    if (refusalReason(response) === BAD_CAPTCHA) this.captchaRefused();
    else if (!isRefusal(response)) this.serverFailed(response);
    else if (this.isAppMobile) this.tellPhone('login.form.error.authentificationFailed');
    else if (this.step() === 'code') this.message.set('codeRefused');
    else {
      // Forgotten, so that the link to a new one stays.
      this.password.set('');
      this.message.set('passwordRefused');
    }
  }

  /** The user solves a new captcha: at the username step, when the present one has none. */
  captchaRefused(): void {
    if (this.isAppMobile) this.tellPhone('login.popup.reOrderCaptcha.mobile');
    else this.showPopup('login.popup.expiredCaptcha.title', 'login.popup.reOrderCaptcha.content');
    if (['password', 'code'].includes(this.step())) this.typeLoginAgain();
    else this.renewCaptcha();
  }

  /** A fresh challenge in place of the one on screen. */
  renewCaptcha(): void {
    this.askForCaptchaAgain();
    this.visibleCaptcha.set(false);
    setTimeout(() => this.visibleCaptcha.set(this.needCaptcha), 100);
  }
}
