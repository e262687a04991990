import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  computed,
  inject,
  signal,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { PhoneBridge } from '@app/core/platform/phone-bridge';
import { PlatformService } from '@app/core/platform/platform-service';
import { rootClass } from '@app/core/platform/root-class';
import type { AssistantWindow } from '@app/frame/help-button/virtual-assistant';
import { Lang } from '@app/frame/lang/lang';
import { BrandLogo } from '@app/frame/logos/brand-logo';
import { CreateLoginForm } from '../forms/create-login-form';
import { ForgotUsername } from '../forms/forgot-username';
import { HierarchyForm } from '../forms/hierarchy-form';
import { MfaForm } from '../forms/mfa-form';
import { ResetPassword } from '../forms/reset-password';
import { AppPromotion } from '../frame/app-promotion';
import { LoginPage } from '../page/login-page';
import { PhoneSignIn } from '../page/phone-sign-in';
import { PhoneStart } from '../page/phone-start';
import { AppPasswordForm } from './app-password-form';
import { AppUsernameForm } from './app-username-form';

/** Steps that are left by the arrow at the top; the others have their own way back. */
const stepsUnderArrow = ['password', 'code', 'forgotUsername'];

/** The login page in the phone app: the same steps, and what the phone offers without signing in. */
@Component({
  selector: 'quorvane-app-login',
  imports: [
    AppPasswordForm,
    AppPromotion,
    AppUsernameForm,
    BrandLogo,
    CreateLoginForm,
    ForgotUsername,
    HierarchyForm,
    Lang,
    MfaForm,
    ResetPassword,
    TranslatePipe,
  ],
  templateUrl: './app-login.html',
  styleUrl: './app-login.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppLogin {
  protected readonly page = inject(LoginPage);
  protected readonly phoneSignIn = inject(PhoneSignIn);
  protected readonly phoneStart = inject(PhoneStart);
  private readonly platform = inject(PlatformService);
  private readonly environment = inject(ENVIRONMENT);

  protected readonly isIos = this.platform.isIOS();
  protected readonly hasArrow = computed(() => stepsUnderArrow.includes(this.page.step()));
  /** The bottom bar makes room for the keyboard. */
  protected readonly isKeyboardOpen = signal(false);

  constructor() {
    rootClass('has-phone-login');
    const stopListening = inject(PhoneBridge).onKeyboard((isOpen) =>
      this.isKeyboardOpen.set(isOpen),
    );
    inject(DestroyRef).onDestroy(stopListening);
  }

  /** Enrolling happens on the web. */
  protected newEnrolment(): void {
    this.platform.openUrlInExternalBrowser(
      `${this.environment.webAppUrl}/#/login?fromAppMobile=true`,
    );
  }

  protected openOfflineChatbot(): void {
    const assistants = (window as AssistantWindow).LivingActor;
    if (!assistants) return;
    assistants.Quorvane = assistants.Assistant.getInstance();
    assistants.Quorvane.startChat();
  }
}
