import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { Captcha } from '@app/frame/captcha/captcha';
import { LoginPage } from '../page/login-page';
import { UsernameStep } from '../page/username-step';
import { filled } from './filled';
import { StepForm } from './step-form';
import { UsernameInput } from './username-input';

/** The username step of invited employees. */
@Component({
  selector: 'quorvane-adhesion-form',
  imports: [Captcha, ReactiveFormsModule, StepForm, UsernameInput],
  template: `
    <form
      quorvane-step-form
      [formGroup]="form"
      heading="login.adherer"
      submit="login.form.next"
      [quorvaneSend]="send"
    >
      <quorvane-username-input [control]="username" label="employeeArea.account.form.numss" />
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
  /** An e-mail address, even a mistyped one, is no identifier to enrol with. */
  protected readonly username = new FormControl(
    this.page.username().includes('@') ? '' : this.page.username(),
    { nonNullable: true, validators: filled },
  );
  protected readonly form = new FormGroup({ username: this.username });
  protected readonly send = this.page.sending(() =>
    this.step.validateUsername(this.username.value),
  );
}
