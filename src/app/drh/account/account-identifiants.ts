/*
 * Shows the HR manager's login and lets them replace it, the password or both. The record is read
 * first; displayForm builds the form from it, and save works on that form, so it must not run
 * before. A save goes through local checks, then one request with the captcha's answer. Success
 * brings up an alert, and a failed request goes to tell, which picks the message. The form signal
 * also decides whether the page can be left without a question.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { type ServerErrorBody, serverErrorBody } from '@app/core/http/server-error-body';
import type { ServiceFailure } from '@app/core/http/service-result';
import { screenLoad } from '@app/core/load/screen-load';
import { ErrorService } from '@app/core/popup/error-service';
import { UIService } from '@app/core/popup/ui-service';
import { failure } from '@app/core/reference/failure';
import { BAD_CAPTCHA, type TokenReply, refusalReason } from '@app/core/session/token-response';
import { CaptchaAnswer } from '@app/frame/captcha/captcha-answer';
import { CaptchaOfForm } from '@app/frame/captcha/captcha-of-form';
import type { DrhUserRecord } from '@app/records/company/drh-identifiers-change';
import { DrhService } from '@app/records/company/drh-service';
import { DrhUserService } from '@app/records/company/drh-user-service';
import { CredentialRefusals } from '@app/records/login/credential-refusals';
import { Field } from '@app/ui/field/field';
import { PasswordInput } from '@app/ui/field/password-input';
import { FormButtons } from '@app/ui/forms/form-buttons';
import { SendForm } from '@app/ui/forms/send-form';
import { ListState } from '@app/ui/list-state/list-state';
import { NewPasswordFields } from '@app/ui/new-password/new-password-fields';
import { askBeforeUnload } from '@app/ui/page/ask-before-unload';
import { Page } from '@app/ui/page/page';
import { SettingCard } from '@app/ui/setting-card/setting-card';
import { identifiersFields } from './identifiers-fields';

/** `response` is what the gateway said of the captcha. */
type Refusal = ServerErrorBody & { response?: TokenReply };

/** The HR manager's login and password. A change of either ends the session. */
@Component({
  selector: 'quorvane-account-identifiants',
  imports: [
    CaptchaOfForm,
    Field,
    FormButtons,
    ListState,
    NewPasswordFields,
    Page,
    PasswordInput,
    ReactiveFormsModule,
    SendForm,
    SettingCard,
    TranslatePipe,
  ],
  providers: [CaptchaAnswer],
  templateUrl: './account-identifiants.html',
  styleUrl: './account.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AccountIdentifiants {
  private readonly users = inject(DrhUserService);
  private readonly drh = inject(DrhService);
  private readonly errors = inject(ErrorService);
  private readonly refusals = inject(CredentialRefusals);
  private readonly ui = inject(UIService);
  private readonly translate = inject(TranslateService);
  protected readonly captcha = inject(CaptchaAnswer);

  protected readonly load = screenLoad<true, DrhUserRecord>(
    () => true,
    async () => {
      // The answer carries the profile in two shapes; this page takes dataOriginal for its
      // dnewLogin. A failure is passed on as it came, so screenLoad still gets a result it can
      // tell apart by success.
      const profile = await this.users.getProfil();
      return profile.success ? { success: true as const, data: profile.dataOriginal } : profile;
    },
  );
  protected readonly login = computed(() => this.load.answer()?.dnewLogin ?? '');
  protected readonly form = signal<ReturnType<typeof identifiersFields> | null>(null);

  constructor() {
    askBeforeUnload(() => !this.canDeactivate());
  }

  /** Whether nothing would be lost. */
  canDeactivate(): boolean {
    // Without a form, dirty is undefined and the page can be left.
    return !this.form()?.dirty;
  }

  protected displayForm(): void {
    // Without a record this reads again and opens no form, whose login would be empty. It takes
    // another call once the record is there.
    if (!this.load.answer()) return this.load.again();
    this.form.set(identifiersFields(this.login()));
  }

  protected readonly save = async (): Promise<boolean> => {
    const { controls } = this.form()!;
    const newPassword = controls.newPassword.value;
    // The password in use is trimmed; the new one is sent as typed.
    const oldPassword = controls.oldPassword.value.trim();
    if (newPassword && oldPassword !== this.load.answer()?.password) {
      controls.oldPassword.setErrors(failure('incorrectPassword'));
      return false;
    }
    // Ends before any request, so the captcha's answer is not used up. With a new login alone,
    // newPassword is empty and the password checks are skipped.
    if (newPassword && this.refusals.isPresent(newPassword, oldPassword)) return false;
    const result = await this.users.updateLoginAndPassword(
      controls.usernameNew.value,
      newPassword,
      this.captcha.value,
    );
    if (result.success) {
      this.ui.showAlert(
        this.text('login.popup.force.updateinfo'),
        this.text('login.popup.force.deconnexion'),
      );
      return true;
    }
    // The answer went out with the failed request, so it is renewed before the reason is told.
    this.captcha.renew();
    this.tell(result);
    return false;
  };

  private tell(refusal: ServiceFailure): void {
    const { data } = refusal;
    const { errorCode, response } = serverErrorBody(data) as Refusal;
    // The order runs from the particular to the general: a login already taken, a wrong captcha, a
    // refusal that CredentialRefusals explains, and what is left goes to httpError.
    if (errorCode === 'ADDRESS_ALREADY_EXISTS') {
      this.errors.showError(
        this.text('Cet identifiant est déjà utilisé pour un autre compte'),
        this.text('Veuillez saisir un autre identifiant.'),
      );
    } else if (refusalReason(response) === BAD_CAPTCHA) {
      this.ui.showAlert('', this.text('login.popup.updatepassword.captcha.not'));
      // The one branch here that signs the user out.
      this.drh.logoutDirect();
    } else if (!this.refusals.isExplained(refusal)) this.errors.httpError(data);
  }

  private text(key: string): string {
    // A key without a translation comes back as it is, so the French sentences used as keys above
    // would still be readable.
    return this.translate.instant(key) as string;
  }
}
