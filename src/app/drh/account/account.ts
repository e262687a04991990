/*
 * Shows the HR manager's profile and lets the address, e-mail and phone be changed. The profile is
 * read first, displayForm copies it into a fresh form, and save sends that form with a captcha
 * answer. showSaved, meant for after a successful save, marks the form clean, raises isSaved and
 * reads the profile again, while close drops the form. The signals form and isSaved carry the
 * state between these steps.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { screenLoad } from '@app/core/load/screen-load';
import { ErrorService } from '@app/core/popup/error-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { CaptchaAnswer } from '@app/frame/captcha/captcha-answer';
import { CaptchaOfForm } from '@app/frame/captcha/captcha-of-form';
import type { DrhProfile } from '@app/records/company/drh-profile';
import { DrhUserService } from '@app/records/company/drh-user-service';
import { Address } from '@app/ui/address/address';
import { addressFields } from '@app/ui/address/address-fields';
import { Field } from '@app/ui/field/field';
import { FormButtons } from '@app/ui/forms/form-buttons';
import { SendForm } from '@app/ui/forms/send-form';
import { ListState } from '@app/ui/list-state/list-state';
import { askBeforeUnload } from '@app/ui/page/ask-before-unload';
import { Page } from '@app/ui/page/page';
import { SettingCard } from '@app/ui/setting-card/setting-card';
import { emailRule } from '@app/ui/validators/custom-email-validator';
import { withoutAccentRule } from '@app/ui/validators/custom-without-accent-validator';

const text = (value: string) => new FormControl(value, { nonNullable: true });

function profileFields({ lastname, firstname, address, email, phone }: DrhProfile) {
  const form = new FormGroup({
    lastname: text(lastname),
    firstname: text(firstname),
    address: addressFields(address),
    email: text(email),
    phone: text(phone),
  });
  const { controls } = form;
  // Disabled controls drop out of the form's value and validity, which is why save reads
  // getRawValue: it still holds both names.
  controls.lastname.disable();
  controls.firstname.disable();
  controls.email.addValidators([Validators.required, withoutAccentRule, emailRule]);
  // An empty phone passes, as both length rules ignore empty text; 123 fails the first and 1234
  // passes.
  controls.phone.addValidators([Validators.minLength(4), Validators.maxLength(25)]);
  return form;
}

/** What the broker knows of the HR manager; all but the names can be changed. */
@Component({
  selector: 'quorvane-account',
  imports: [
    Address,
    CaptchaOfForm,
    Field,
    FormButtons,
    ListState,
    Page,
    ReactiveFormsModule,
    SendForm,
    SettingCard,
    TranslatePipe,
  ],
  providers: [CaptchaAnswer],
  templateUrl: './account.html',
  styleUrl: './account.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Account {
  private readonly users = inject(DrhUserService);
  private readonly errors = inject(ErrorService);
  private readonly authentification = inject(AuthentificationService);
  protected readonly captcha = inject(CaptchaAnswer);
  private readonly captchaPlaceholder = inject(SETTINGS).captchaPlaceholder;

  protected readonly load = screenLoad<true, DrhProfile>(
    () => true,
    () => this.users.getProfil(),
  );
  /**
   * The same signal under a shorter name, so the name below follows when load.again brings a new
   * answer.
   */
  protected readonly profile = this.load.answer;
  protected readonly name = computed(() => {
    const profile = this.profile();
    return profile ? `${profile.firstname} ${profile.lastname}` : '';
  });
  protected readonly form = signal<ReturnType<typeof profileFields> | null>(null);
  protected readonly isSaved = signal(false);

  constructor() {
    askBeforeUnload(() => !this.canDeactivate());
  }

  /** Whether nothing would be lost. */
  canDeactivate(): boolean {
    return !this.form()?.dirty;
  }

  /** After a failed read there is nothing to change yet. */
  protected displayForm(): void {
    const profile = this.profile();
    if (!profile) return this.load.again();
    // Word of an earlier save must not stand over a newly opened form, and close reads this flag
    // to tell whether a reload is due.
    this.isSaved.set(false);
    this.form.set(profileFields(profile));
  }

  protected readonly save = async () => {
    this.isSaved.set(false);
    // Where no captcha is needed, the configured placeholder goes out in its place.
    const answer = this.captcha.isNeeded ? this.captcha.value : this.captchaPlaceholder;
    const result = await this.users.saveProfil(this.form()!.getRawValue(), answer);
    // Renewed after success and failure alike, since the answer has been sent by then.
    this.captcha.renew();
    // The new sign-in may have asked for a code that nobody will enter here.
    if (!result.success) this.authentification.dropPendingSignIn();
    return this.errors.isDone(result);
  };

  protected showSaved(): void {
    // A clean form lets canDeactivate allow leaving. The form stays open with what was typed: the
    // new read fills the profile, not the form.
    this.form()?.markAsPristine();
    this.isSaved.set(true);
    this.load.again();
  }

  /** What was sent may be saved although the new sign-in has failed. */
  protected close(): void {
    // Once the form is null, dropped edits no longer count as unsaved.
    this.form.set(null);
    // After a save, showSaved has already asked for the profile again.
    if (!this.isSaved()) this.load.again();
  }
}
