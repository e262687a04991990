import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { Captcha } from '@app/frame/captcha/captcha';
import { newPasswordControls } from '@app/ui/new-password/new-password-controls';
import { NewPasswordFields } from '@app/ui/new-password/new-password-fields';
import { LoginPage } from '../page/login-page';
import { PasswordReset } from '../page/password-reset';
import { StepForm } from './step-form';
import { StepMessage } from './step-message';

@Component({
  selector: 'quorvane-reset-password',
  imports: [Captcha, NewPasswordFields, ReactiveFormsModule, StepForm, StepMessage],
  template: `
    <form
      quorvane-step-form
      [formGroup]="form"
      heading="login.resetPassword.welcome"
      [intro]="page.isAppMobile && !isLinkExpired() ? 'login.resetPassword.accroche' : ''"
      [submit]="isLinkExpired() ? '' : 'login.form.resetPassword.submit'"
      [quorvaneSend]="send"
    >
      @if (!isLinkExpired()) {
        <quorvane-new-password-fields
          [controls]="form.controls"
          label="employeeArea.account.settings.newPassword"
        />
        @if (page.visibleCaptcha()) {
          <quorvane-captcha (resolved)="captchaSolved($event)" />
        }
      }
      <quorvane-step-message />
    </form>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ResetPassword {
  protected readonly page = inject(LoginPage);
  private readonly passwordReset = inject(PasswordReset);
  /** Then there is nothing left to fill in. */
  protected readonly isLinkExpired = computed(() => this.page.message() === 'linkExpired');
  protected readonly form = new FormGroup(newPasswordControls());
  protected readonly send = this.page.sending(() =>
    this.passwordReset.validateResetPassword(this.form.controls.newPassword.value),
  );

  protected captchaSolved(answer: string | null): void {
    this.page.recaptchaOnSuccess(answer);
    void this.passwordReset.checkLink();
  }
}
