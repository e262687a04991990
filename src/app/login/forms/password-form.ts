import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { Field } from '@app/shell/field/field';
import { PasswordInput } from '@app/shell/field/password-input';
import { LoginPage } from '../page/login-page';
import { PasswordReset } from '../page/password-reset';
import { SignIn } from '../page/sign-in';
import { StepForm } from './step-form';
import { StepMessage } from './step-message';
import { TypedUsername } from './typed-username';

@Component({
  selector: 'quorvane-password-form',
  imports: [
    Field,
    PasswordInput,
    ReactiveFormsModule,
    StepForm,
    StepMessage,
    TranslatePipe,
    TypedUsername,
  ],
  templateUrl: './password-form.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PasswordForm {
  protected readonly page = inject(LoginPage);
  protected readonly signIn = inject(SignIn);
  protected readonly passwordReset = inject(PasswordReset);
  /** Invited employees have no password yet: they give their birth date. */
  protected readonly isBirthdate = this.page.loginType() === 'socialSecurityNumber';
  protected readonly password = new FormControl('', { nonNullable: true });
  protected readonly form = new FormGroup({ password: this.password });
}
