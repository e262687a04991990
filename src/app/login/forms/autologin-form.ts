import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { Captcha } from '@app/frame/captcha/captcha';
import { Autologin } from '../page/autologin';
import { LoginPage } from '../page/login-page';
import { StepForm } from './step-form';
import { StepMessage } from './step-message';

/** Whoever comes from an enrolment link has nothing to type. */
@Component({
  selector: 'quorvane-autologin-form',
  imports: [Captcha, ReactiveFormsModule, StepForm, StepMessage],
  template: `
    <form
      quorvane-step-form
      [formGroup]="form"
      [heading]="page.isDrhPlatform ? 'login.drh.welcome' : 'login.welcome.2'"
      [intro]="page.needCaptcha ? 'login.autologin.inputcaptcha' : ''"
      submit="login.form.next"
      [quorvaneSend]="send"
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
  private readonly autologin = inject(Autologin);
  protected readonly form = new FormGroup({});
  protected readonly send = this.page.sending(() => this.autologin.validateAutologin());
}
