import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { Field } from '@app/shell/field/field';
import { PasswordInput } from '@app/shell/field/password-input';
import { StepForm } from '../forms/step-form';
import { StepMessage } from '../forms/step-message';
import { LoginPage } from '../page/login-page';
import { PasswordReset } from '../page/password-reset';
import { PhoneSignIn } from '../page/phone-sign-in';
import { SignIn } from '../page/sign-in';
import { UsernameReminder } from './username-reminder';

@Component({
  selector: 'quorvane-app-password-form',
  imports: [
    Field,
    PasswordInput,
    ReactiveFormsModule,
    StepForm,
    StepMessage,
    TranslatePipe,
    UsernameReminder,
  ],
  templateUrl: './app-password-form.html',
  styleUrl: './app-password-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppPasswordForm {
  protected readonly page = inject(LoginPage);
  protected readonly signIn = inject(SignIn);
  protected readonly passwordReset = inject(PasswordReset);
  private readonly phone = inject(PhoneSignIn);
  private readonly isIOS = inject(PlatformService).isIOS();

  protected readonly biometry = this.phone.hasBiometricAuth() ? this.biometricButton() : null;
  protected readonly password = new FormControl(this.page.password(), {
    nonNullable: true,
    validators: Validators.required,
  });
  protected readonly form = new FormGroup({ password: this.password });

  private biometricButton() {
    return this.phone.biometricMethod() === 'face'
      ? { picture: 'faceid', label: 'login.form.biometric.face' }
      : {
          picture: 'touchid',
          label: `login.form.biometric.touch.${this.isIOS ? 'ios' : 'android'}`,
        };
  }
}
