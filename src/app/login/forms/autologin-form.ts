import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Captcha } from '@app/shell/captcha/captcha';
import { Autologin } from '../page/autologin';
import { LoginPage } from '../page/login-page';
import { StepForm } from './step-form';
import { StepMessage } from './step-message';

/** Whoever comes from an enrolment link has nothing to type. */
@Component({
  selector: 'quorvane-autologin-form',
  imports: [Captcha, StepForm, StepMessage],
  template: `
    <form
      quorvane-step-form
      [heading]="page.isDrhPlatform ? 'login.drh.welcome' : 'login.welcome.2'"
      intro="login.autologin.inputcaptcha"
      submit="login.form.next"
      (send)="autologin.validateAutologin()"
    >
      @if (page.visibleCaptcha()) {
        <quorvane-captcha (resolved)="page.recaptchaOnSuccess($event)" />
      }
      <quorvane-step-message />
    </form>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AutologinForm {
  protected readonly page = inject(LoginPage);
  protected readonly autologin = inject(Autologin);
}
