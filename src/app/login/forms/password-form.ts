import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { LoginPage } from '../page/login-page';
import { PasswordReset } from '../page/password-reset';
import { SignIn } from '../page/sign-in';
import { filled } from './filled';
import { PasswordField } from './password-field';
import { StepForm } from './step-form';
import { TypedUsername } from './typed-username';

@Component({
  selector: 'quorvane-password-form',
  imports: [PasswordField, ReactiveFormsModule, StepForm, TranslatePipe, TypedUsername],
  templateUrl: './password-form.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PasswordForm {
  protected readonly page = inject(LoginPage);
  protected readonly signIn = inject(SignIn);
  protected readonly passwordReset = inject(PasswordReset);
  protected readonly password = new FormControl('', { nonNullable: true, validators: filled });
  protected readonly form = new FormGroup({ password: this.password });
  protected readonly send = this.page.sending(() =>
    this.signIn.validatePassword(this.password.value),
  );
}
