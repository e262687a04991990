/*
 * Collects a new password with the old one as proof and sends both to the login service. The login
 * and the old password's control come from `CredentialChange`, which also carries the request and
 * the announcement. A save stops early when `refusals.isPresent` returns true or when `send`
 * returns false; only after both does the session end.
 */
import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { CaptchaAnswer } from '@app/frame/captcha/captcha-answer';
import { CredentialRefusals } from '@app/records/login/credential-refusals';
import { LoginService } from '@app/records/login/login-service';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { FormButtons } from '@app/ui/forms/form-buttons';
import { SendForm } from '@app/ui/forms/send-form';
import { newPasswordControls } from '@app/ui/new-password/new-password-controls';
import { NewPasswordFields } from '@app/ui/new-password/new-password-fields';
import { SettingCard } from '@app/ui/setting-card/setting-card';
import { CredentialChange } from './credential-change';
import { CredentialProof } from './credential-proof';

const changed = 'login.popup.resetPasswordConfirmation.success';

/** The password, of which nothing shows, and its change, which ends the session. */
@Component({
  selector: 'quorvane-new-password-form',
  imports: [
    CredentialProof,
    FormButtons,
    NewPasswordFields,
    ReactiveFormsModule,
    SendForm,
    SettingCard,
    TranslatePipe,
  ],
  providers: [CaptchaAnswer, CredentialChange],
  templateUrl: './new-password-form.html',
  styleUrl: './credential-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NewPasswordForm {
  readonly passwordEditView = input(false);
  readonly changePasswordEditView = output<boolean>();

  private readonly logins = inject(LoginService);
  private readonly users = inject(EmployeeAreaUserService);
  private readonly refusals = inject(CredentialRefusals);
  protected readonly change = inject(CredentialChange);
  /**
   * The old password's control is the very object `CredentialChange` holds, so its value and
   * validity count in this form and in the service alike.
   */
  protected readonly form = new FormGroup({
    ...newPasswordControls(),
    oldPassword: this.change.oldPassword,
  });

  protected readonly savePassword = async (): Promise<void> => {
    const { login } = this.change;
    const { newPassword, oldPassword } = this.form.getRawValue();
    // Stands before `send`, so a pair of passwords caught here causes no request.
    if (this.refusals.isPresent(newPassword, oldPassword)) return;
    // The login is passed twice because it stays the same. The current password is the one `send`
    // hands to the callback, not the `oldPassword` read above.
    const isChanged = await this.change.send((password, captcha) =>
      this.logins.newPassword(login, login, password, newPassword, captcha),
    );
    if (!isChanged) return;
    this.change.announce([`${changed}.title`, `${changed}.content`]);
    // Reached only after a successful change; a failed one leaves the member signed in, with the
    // form still there for another try.
    this.users.disconnect();
  };
}
