/*
 * Lets the person cancel the enrolment or leave. `cancelBtn` has SignatureService cancel for the
 * login of the session, and `cancelActived` turns true only once ErrorService takes the result as
 * done. `logout` clears the session and does not cancel anything.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { SessionRecord } from '@app/core/session/session-record';
import { SignatureService } from '../signature/signature-service';

/** Back without a signature: sign after all, correct something first, or give up the enrolment. */
@Component({
  selector: 'quorvane-membership-cancel',
  imports: [RouterLink, TranslatePipe],
  templateUrl: './membership-cancel.html',
  styleUrl: './end-card.scss',
  host: { class: 'page-width' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MembershipCancel {
  private readonly signature = inject(SignatureService);
  private readonly authentification = inject(AuthentificationService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  /**
   * Read once, when the component is created; a login that enters the session later is not picked
   * up.
   */
  private readonly login = inject(SessionRecord).readSession().login ?? '';

  protected readonly isBusy = signal(false);
  protected readonly cancelActived = signal(false);

  protected async cancelBtn(): Promise<void> {
    // Raised before the call and lowered as soon as it resolves, whether or not the cancellation
    // succeeded.
    this.isBusy.set(true);
    const result = await this.loader.withLoader(() => this.signature.cancelYougin(this.login));
    this.isBusy.set(false);
    // After a failure this stays false, so the page does not pass for cancelled.
    this.cancelActived.set(this.errors.isDone(result));
  }

  protected logout(): void {
    this.authentification.clearSession();
  }
}
