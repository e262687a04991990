/*
 * Shows and edits two preferences of the member, an SMS alert and a newsletter, in one form. The
 * alert's saved value is read from the store when the component is built, while the newsletter's
 * comes later from a load and an effect copies it into its switch. A save compares each switch
 * with its saved value and sends only what differs. Each success moves the saved value forward, so
 * a second save sends only what is still unsaved.
 */
import {
  ChangeDetectionStrategy,
  Component,
  effect,
  inject,
  input,
  linkedSignal,
  output,
  signal,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, type ValidatorFn } from '@angular/forms';
import { RouterLink } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { screenLoad } from '@app/core/load/screen-load';
import { ErrorService } from '@app/core/popup/error-service';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { selectMember } from '@app/records/store/user-slice';
import { EitherOr } from '@app/ui/either-or/either-or';
import { Field } from '@app/ui/field/field';
import { FormButtons } from '@app/ui/forms/form-buttons';
import { SendForm } from '@app/ui/forms/send-form';
import { InfoButton } from '@app/ui/info-button/info-button';
import { ListState } from '@app/ui/list-state/list-state';
import { SettingCard } from '@app/ui/setting-card/setting-card';

/** SMS about large refunds, and the health newsletter: what is saved, and two switches to change it. */
@Component({
  selector: 'quorvane-new-notif-form',
  imports: [
    EitherOr,
    Field,
    FormButtons,
    InfoButton,
    ListState,
    ReactiveFormsModule,
    RouterLink,
    SendForm,
    SettingCard,
    TranslatePipe,
  ],
  templateUrl: './new-notif-form.html',
  styleUrl: './new-notif-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NewNotifForm {
  readonly notificationsEditView = input(false);
  readonly changeNotificationsEditView = output<boolean>();

  private readonly users = inject(EmployeeAreaUserService);
  private readonly errors = inject(ErrorService);
  /**
   * A snapshot: the selected signal is read once, so later changes in the store do not reach
   * `user`. The member must be in the store before this component is created.
   */
  protected readonly user = inject(Store).selectSignal(selectMember)()!.user;

  protected readonly previousAlertSms = signal(!!this.user.contact.alertSms);
  protected readonly newsletter = screenLoad(
    () => this.user.login,
    () => this.users.getFlashInfo(),
    { spinner: false },
  );
  /** Null while the member never chose, and nothing before it is known. */
  protected readonly previousFlashInfo = linkedSignal(this.newsletter.answer);

  /** An alert that was on already may stay, for all that its number is missing. */
  private readonly hasNumber: ValidatorFn = ({ dirty, value }) =>
    dirty && value && !this.user.contact.mobile ? { mobileMissing: true } : null;

  /**
   * `hasNumber` lets an untouched switch pass. With no mobile number, an alert that starts as true
   * is valid, but switching it off and on again makes it dirty and true, hence `mobileMissing`.
   */
  protected readonly form = new FormGroup({
    alertSms: new FormControl(this.previousAlertSms(), {
      nonNullable: true,
      validators: this.hasNumber,
    }),
    flashInfo: new FormControl(false, { nonNullable: true }),
  });

  /**
   * `valueChanges` emits nothing on subscription, so the first value is given by hand.
   * `getRawValue` has both switches, even if one is disabled.
   */
  protected readonly switches = toSignal(
    this.form.valueChanges.pipe(map(() => this.form.getRawValue())),
    { initialValue: this.form.getRawValue() },
  );

  constructor() {
    effect(() => {
      const isOn = !!this.newsletter.answer();
      const { flashInfo } = this.form.controls;
      // `setValue` leaves the control pristine, so a later answer can still come in. Once the
      // member has moved the switch, an answer no longer overwrites it.
      if (flashInfo.pristine) flashInfo.setValue(isOn);
    });
  }

  protected textOf(choice: 'alertSms' | 'flashInfo', isOn: boolean): string {
    const gender = this.user.civility.type === 'M' ? 'male' : 'female';
    // For `alertSms`, true and type "M" the key ends in `alertSms.true.male`; any type but "M"
    // takes the female text.
    return `employeeArea.account.setting.overview.${choice}.${isOn}.${gender}`;
  }

  /** The card closes when the alert is saved, whatever became of the newsletter, which tells its failure. */
  protected readonly saveNotifications = async (): Promise<boolean> => {
    const { alertSms, flashInfo } = this.form.controls;
    const changesAlert = alertSms.value !== this.previousAlertSms();
    // Before an answer, false differs from the saved null or undefined, so without `dirty` an
    // untouched switch would be sent. A member who never chose can still save an explicit "off".
    const changesNewsletter = flashInfo.dirty && flashInfo.value !== this.previousFlashInfo();
    // An unchanged switch counts as saved and costs no request. Both requests start before either
    // is awaited.
    const [isNewsletterSaved, isAlertSaved] = await Promise.all([
      !changesNewsletter || this.saveNewsletter(flashInfo.value),
      !changesAlert || this.saveAlert(alertSms.value),
    ]);
    // Alert saved and newsletter failed: true. Newsletter alone and failed: false. Nothing
    // changed: true. Alert failed: false in each case.
    return isAlertSaved && (changesAlert || isNewsletterSaved);
  };

  private async saveNewsletter(isOn: boolean): Promise<boolean> {
    const isSaved = this.errors.isDone(await this.users.setFlashInfo(isOn));
    // Moved on success only, so a failed change still differs and goes out with the next save. The
    // value set here lasts until `newsletter.answer` changes.
    if (isSaved) this.previousFlashInfo.set(isOn);
    return isSaved;
  }

  private async saveAlert(isOn: boolean): Promise<boolean> {
    const isSaved = this.errors.isDone(await this.users.changeAlertSMS(isOn));
    if (isSaved) this.previousAlertSms.set(isOn);
    return isSaved;
  }
}
