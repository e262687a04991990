/*
 * Replaces the login with another e-mail address, typed twice and backed by the current password.
 * The login and the password control come from `CredentialChange`, which also sends the request
 * and shows the outcome. A save first compares the new address with the current login; only a
 * different one reaches the login service, and only a success is announced.
 */
import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { CaptchaAnswer } from '@app/frame/captcha/captcha-answer';
import { LoginService } from '@app/records/login/login-service';
import { Field } from '@app/ui/field/field';
import { FormButtons } from '@app/ui/forms/form-buttons';
import { SendForm } from '@app/ui/forms/send-form';
import { SettingCard } from '@app/ui/setting-card/setting-card';
import { makeConfirmEmailValidator } from '@app/ui/validators/confirmation-rules';
import { emailRule } from '@app/ui/validators/custom-email-validator';
import { withoutAccentRule } from '@app/ui/validators/custom-without-accent-validator';
import { CredentialChange } from './credential-change';
import { CredentialProof } from './credential-proof';

/** The login, and its change into another e-mail address, which ends the session. */
@Component({
  selector: 'quorvane-new-username-form',
  imports: [
    CredentialProof,
    Field,
    FormButtons,
    ReactiveFormsModule,
    SendForm,
    SettingCard,
    TranslatePipe,
  ],
  providers: [CaptchaAnswer, CredentialChange],
  templateUrl: './new-username-form.html',
  styleUrl: './credential-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NewUsernameForm {
  readonly usernameEditView = input(false);
  readonly changeUsernameEditView = output<boolean>();

  private readonly logins = inject(LoginService);
  protected readonly change = inject(CredentialChange);
  /**
   * `username` starts with the current login, but a save takes the login from `change`, not from
   * this control. The confirmation rule is given its sibling's name as a string, so renaming
   * `usernameNew` means changing that string too.
   */
  protected readonly form = new FormGroup({
    username: new FormControl(this.change.login, { nonNullable: true }),
    usernameNew: new FormControl('', {
      nonNullable: true,
      validators: [Validators.required, withoutAccentRule, emailRule],
    }),
    usernameNewConfirm: new FormControl('', {
      nonNullable: true,
      validators: [Validators.required, makeConfirmEmailValidator('usernameNew')],
    }),
    oldPassword: this.change.oldPassword,
  });

  protected readonly saveUsername = async (): Promise<void> => {
    const { login } = this.change;
    const { usernameNew } = this.form.getRawValue();
    // The comparison is exact: a login that differs only in a capital letter counts as new and is
    // sent. An identical one ends here with an alert and no request.
    if (usernameNew === login) {
      return this.change.showAlert(['', 'form.error.showChangeUsernameIdentical']);
    }
    // Here the login changes and the password stays, so the password is passed twice, the reverse
    // of the call in the password form.
    const isChanged = await this.change.send((password, captcha) =>
      this.logins.newLogin(login, usernameNew, password, password, captcha),
    );
    if (!isChanged) return;
    this.change.announce(
      ['login.popup.force.updateaccess', 'login.popup.force.deconnexion'],
      ['', 'login.popup.force.deconnexion'],
    );
  };
}
