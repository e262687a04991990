import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { Captcha } from '@app/frame/captcha/captcha';
import { Field } from '@app/ui/field/field';
import { newPasswordControls } from '@app/ui/new-password/new-password-controls';
import { NewPasswordFields } from '@app/ui/new-password/new-password-fields';
import { makeConfirmEmailValidator } from '@app/ui/validators/confirmation-rules';
import { emailRule } from '@app/ui/validators/custom-email-validator';
import { withoutAccentRule } from '@app/ui/validators/custom-without-accent-validator';
import { CreateLogin } from '../page/create-login';
import { LoginPage } from '../page/login-page';
import { RememberMe } from './remember-me';
import { StepForm } from './step-form';
import { StepMessage } from './step-message';

@Component({
  selector: 'quorvane-create-login',
  imports: [
    Captcha,
    Field,
    NewPasswordFields,
    ReactiveFormsModule,
    RememberMe,
    StepForm,
    StepMessage,
  ],
  templateUrl: './create-login-form.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CreateLoginForm {
  protected readonly page = inject(LoginPage);
  private readonly createLogin = inject(CreateLogin);

  protected readonly intro = this.page.isDrhPlatform
    ? 'login.accroche.drh'
    : this.page.isAppMobile
      ? 'login.create.identifiant.explain'
      : '';

  protected readonly form = new FormGroup({
    email: new FormControl('', {
      nonNullable: true,
      validators: [Validators.required, withoutAccentRule, emailRule, Validators.email],
    }),
    // HR managers type their address twice.
    ...(this.page.isDrhPlatform && {
      confirmEmailAddress: new FormControl('', {
        nonNullable: true,
        validators: [Validators.required, makeConfirmEmailValidator('email'), Validators.email],
      }),
    }),
    ...newPasswordControls(),
  });

  protected readonly send = this.page.sending(() => {
    const { email, newPassword } = this.form.getRawValue();
    return this.createLogin.validateCreateLogin(email, newPassword);
  });
}
