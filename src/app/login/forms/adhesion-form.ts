import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { Captcha } from '@app/shell/captcha/captcha';
import { LoginPage } from '../page/login-page';
import { UsernameStep } from '../page/username-step';
import { StepForm } from './step-form';
import { UsernameInput } from './username-input';

/** The username step of invited employees. */
@Component({
  selector: 'quorvane-adhesion-form',
  imports: [Captcha, ReactiveFormsModule, StepForm, TranslatePipe, UsernameInput],
  template: `
    <form
      quorvane-step-form
      [formGroup]="form"
      heading="login.adherer"
      submit="login.form.next"
      (send)="step.validateUsername(username.value)"
    >
      <quorvane-username-input [control]="username" label="employeeArea.account.form.numss" />
      @if (page.message() && page.loginType() === 'emailAddress') {
        <p class="field-error">{{ 'login.form.error.usernameFailedLoginType' | translate }}</p>
      }
      @if (page.visibleCaptcha()) {
        <quorvane-captcha (resolved)="page.recaptchaOnSuccess($event)" />
      }
    </form>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AdhesionForm {
  protected readonly page = inject(LoginPage);
  protected readonly step = inject(UsernameStep);
  protected readonly username = new FormControl('', {
    nonNullable: true,
    validators: Validators.required,
  });
  protected readonly form = new FormGroup({ username: this.username });
}
