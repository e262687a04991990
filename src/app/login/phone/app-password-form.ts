import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { PasswordField } from '../forms/password-field';
import { PasswordForm } from '../forms/password-form';
import { StepForm } from '../forms/step-form';
import { PhoneSignIn } from '../page/phone-sign-in';
import { UsernameReminder } from './username-reminder';

@Component({
  selector: 'quorvane-app-password-form',
  imports: [PasswordField, ReactiveFormsModule, StepForm, TranslatePipe, UsernameReminder],
  templateUrl: './app-password-form.html',
  styleUrl: './app-password-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppPasswordForm extends PasswordForm {
  private readonly phone = inject(PhoneSignIn);
  private readonly isIOS = inject(PlatformService).isIOS();

  /** Decided as the step opens, as are its fields. */
  protected readonly biometry = this.phone.hasBiometricAuth() ? this.biometricButton() : null;

  private biometricButton() {
    return this.phone.biometricMethod() === 'face'
      ? { picture: 'faceid', label: 'login.form.biometric.face' }
      : {
          picture: 'touchid',
          label: `login.form.biometric.touch.${this.isIOS ? 'ios' : 'android'}`,
        };
  }
}
