/*
 * Offers two ways out when the signature was not given. Withdrawing asks for consent, sends the
 * cancellation and ends the session only if that succeeded. Continuing sends nothing: it shows a
 * message and ends the session from the message's callback. Both meet in logout().
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { UIService } from '@app/core/popup/ui-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { SessionRecord } from '@app/core/session/session-record';
import { SignatureService } from '@app/membership/signature/signature-service';

/** Back without a signature: withdraw the request, or sign in again to sign it. Both end the session. */
@Component({
  selector: 'quorvane-dispense-step-confirmation-cancel',
  imports: [TranslatePipe],
  template: `
    <section class="card">
      <h1 id="page-title">{{ 'dispense.stepConfirmation.title.error' | translate }}</h1>
      <p>{{ 'dispense.stepConfirmation.error.text' | translate }}</p>
      <button type="button" class="btn btn-primary" (click)="continueBtn()">
        {{ 'membership.yousign.cancel.btn.continue' | translate }}
      </button>
      <button type="button" class="btn btn-link" [disabled]="isBusy()" (click)="cancelBtn()">
        {{ 'dispense.stepConfirmation.withdraw' | translate }}
      </button>
    </section>
  `,
  styleUrl: '../../membership/ends/end-card.scss',
  host: { class: 'page-width' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DispenseStepConfirmationCancel {
  private readonly signature = inject(SignatureService);
  private readonly authentification = inject(AuthentificationService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly ui = inject(UIService);
  private readonly translate = inject(TranslateService);
  /**
   * Read once, when the component is created and the session still stands; without a login it is
   * an empty string.
   */
  private readonly login = inject(SessionRecord).readSession().login ?? '';

  /**
   * Disables the withdraw button while the cancellation is on its way, so that a second click
   * cannot send another.
   */
  protected readonly isBusy = signal(false);

  protected async cancelBtn(): Promise<void> {
    // Completes a short name to a key: text('yes') reads `dispense.withdraw.yes`.
    const text = (name: string): string => this.translate.instant(`dispense.withdraw.${name}`);
    const answers = { yes: text('yes'), no: text('no'), danger: true };
    // A refusal ends here, before anything is marked busy or sent.
    if (!(await this.ui.ask(text('title'), text('consequence'), answers))) return;
    this.isBusy.set(true);
    const result = await this.loader.withLoader(() => this.signature.cancelYougin(this.login));
    this.isBusy.set(false);
    // After a failure the session stays and the button is enabled again, so the employee can
    // repeat the withdrawal.
    if (this.errors.isDone(result)) this.logout();
  }

  protected continueBtn(): void {
    const text = (name: string): string =>
      this.translate.instant(`membership.yousign.cancel.continuePopup.${name}`);
    // Borrowed from the sign-in form; it forms the second paragraph, below the question.
    const wayBack: string = this.translate.instant('login.form.error.expiredEnrolment');
    const message = `<p>${text('question')}</p><p>${wayBack}</p>`;
    // The session is cleared in the callback and not right after this call, so the message is not
    // cut off by the sign-out.
    this.ui.showAlert(text('title'), message, () => this.logout());
  }

  private logout(): void {
    this.authentification.clearSession();
  }
}
