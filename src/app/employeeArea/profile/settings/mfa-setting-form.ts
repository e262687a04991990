/*
 * Lets the member choose whether sign-in codes come by SMS or e-mail. On creation it asks whether
 * codes are in use at all and, if so, which channel is set; only then are the form filled and
 * `isMfaEnabled` raised. Saving sends the choice first and updates the shown channel after the
 * back office has accepted it.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { Store } from '@ngrx/store';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import { UIService } from '@app/core/popup/ui-service';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { selectMember } from '@app/records/store/user-slice';
import { FormButtons } from '@app/ui/forms/form-buttons';
import { SendForm } from '@app/ui/forms/send-form';
import { SettingCard } from '@app/ui/setting-card/setting-card';

/** Whether the one-time code of sign-in comes by e-mail or SMS, for those who are asked for one and have a mobile number. */
@Component({
  selector: 'quorvane-mfa-setting-form',
  imports: [FormButtons, ReactiveFormsModule, SendForm, SettingCard, TranslatePipe],
  templateUrl: './mfa-setting-form.html',
  styleUrl: './mfa-setting-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MfaSettingForm {
  private readonly users = inject(EmployeeAreaUserService);
  private readonly errors = inject(ErrorService);
  private readonly ui = inject(UIService);
  private readonly translate = inject(TranslateService);
  /**
   * Read once at creation and asserted to exist: without a member in the store the component fails
   * to build.
   */
  protected readonly mobile = inject(Store).selectSignal(selectMember)()!.user.contact.mobile;

  /**
   * False until both questions are answered, so "not known yet" and "not in use" look the same.
   */
  protected readonly isMfaEnabled = signal(false);
  protected readonly isMfaSmsEnabled = signal(false);
  protected readonly mfaSmsEditView = signal(false);
  protected readonly form = new FormGroup({
    mfaMode: new FormControl(false, { nonNullable: true }),
  });

  constructor() {
    // A constructor cannot wait, so the component renders first and the signals bring the answer
    // in later.
    void this.readChannel();
  }

  /** Without an answer there is nothing to set here, or the code goes by e-mail: nobody has to be told. */
  private async readChannel(): Promise<void> {
    const mfa = await this.users.getMfa();
    if (!mfa.success) console.error('Error while getting MFA value', mfa.data);
    // A failure and a plain "no" both end here, before the second request is made.
    if (!mfa.success || !mfa.data) return;
    const sms = await this.users.getMfaSms();
    if (!sms.success) console.error('Error while getting MFA SMS value.', sms.data);
    // A failed reading of the channel counts as e-mail, and the setting is still offered.
    const isSms = sms.success && !!sms.data;
    this.isMfaSmsEnabled.set(isSms);
    this.form.setValue({ mfaMode: isSms });
    // Raised last, once the channel and the form hold their values.
    this.isMfaEnabled.set(true);
  }

  protected readonly toggleMfaMode = async (): Promise<boolean> => {
    const isSms = this.form.getRawValue().mfaMode;
    // After a refusal `isMfaSmsEnabled` keeps the channel that was last known, while the form
    // keeps the new choice for another try.
    if (!this.errors.isDone(await this.users.setMfaSms(isSms))) return false;
    this.isMfaSmsEnabled.set(isSms);
    // SMS gives "mfa.mode.switch.sms.success", to which ".title" and ".message" are added; both
    // channels need these keys in the translations.
    const text = `mfa.mode.switch.${isSms ? 'sms' : 'mail'}.success`;
    this.ui.showAlert(
      this.translate.instant(`${text}.title`),
      this.translate.instant(`${text}.message`),
    );
    return true;
  };
}
