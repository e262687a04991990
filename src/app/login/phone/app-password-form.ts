import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { Field } from '@app/shell/field/field';
import { PasswordInput } from '@app/shell/field/password-input';
import { PasswordForm } from '../forms/password-form';
import { StepForm } from '../forms/step-form';
import { StepMessage } from '../forms/step-message';
import { PhoneSignIn } from '../page/phone-sign-in';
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
