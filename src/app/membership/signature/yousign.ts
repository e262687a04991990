/*
 * Shows the signing page in a frame and leads the person on when that cannot go ahead. The login
 * gives a session, the session fills the configured address, and the frame appears once that
 * address exists. A refused session ends in an alert, in the general error handling or at the end
 * of the enrolment, depending on the reason. When another tab drops the stored procedure, the
 * frame goes first, and the enrolment is then read afresh to find the step to go on with.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  DestroyRef,
  computed,
  inject,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { DomSanitizer } from '@angular/platform-browser';
import { Router, RouterLink } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { filter, firstValueFrom, fromEvent } from 'rxjs';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import type { ServiceFailure } from '@app/core/http/service-result';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { UIService } from '@app/core/popup/ui-service';
import { SessionRecord } from '@app/core/session/session-record';
import { openSignature } from '@app/records/enrolment/enrolment-calls';
import { MembershipAuthentificationService } from '@app/records/enrolment/membership-authentification-service';
import { MembershipUserService } from '@app/records/enrolment/membership-user-service';
import { signatureRefusal } from './signature-refusal';
import { SignatureService, type YousignSession } from './signature-service';

/** The signature service's own page in a frame. It sends people on to `yousign-redirect`. */
@Component({
  selector: 'quorvane-yousign',
  imports: [RouterLink, TranslatePipe],
  template: `
    <h1 id="page-title" class="visually-hidden">{{ 'membership.yousign.frame' | translate }}</h1>
    @if (frame(); as address) {
      <iframe [src]="address" [title]="'membership.yousign.frame' | translate"></iframe>
    }
    @if (!isAppMobile) {
      <a class="btn btn-secondary" [routerLink]="formAddress">
        {{ 'membership.yousign.cancel.btn.cancel' | translate }}
      </a>
    }
  `,
  styleUrl: './yousign.scss',
  host: { class: 'page-width' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Yousign {
  private readonly signature = inject(SignatureService);
  private readonly users = inject(MembershipUserService);
  private readonly authentification = inject(MembershipAuthentificationService);
  private readonly template = inject(ENVIRONMENT).youSignIframeUrl;
  private readonly sanitizer = inject(DomSanitizer);
  private readonly errors = inject(ErrorService);
  private readonly ui = inject(UIService);
  private readonly translate = inject(TranslateService);
  private readonly router = inject(Router);
  private readonly login = inject(SessionRecord).readSession().login ?? '';
  private readonly page = inject(DestroyRef);
  protected readonly isAppMobile = inject(PlatformService).isAppMobile();

  /** Where the person's name and telephone number are entered. */
  protected readonly formAddress = this.router.url.includes('dispense')
    ? '/dispense/mes-informations'
    : '/espace-adhesion/etape/mon-identite';

  /**
   * Set once and not reset: after another tab's change, the session loaded here must not bring the
   * frame back.
   */
  private readonly isOver = signal(false);
  private readonly session = screenLoad(
    () => this.login,
    async (login) => {
      const result = await this.signature.getYousignUrl(login);
      // The answer may come after the person has left; an alert or a redirection would then
      // disturb another page.
      if (!result.success && !this.page.destroyed) this.explain(result);
      return result;
    },
    { quiet: true },
  );

  /**
   * Computed, not built in the template: each call of the sanitizer gives a new object, and a
   * changed `src` would load the signing page again. The value stays the same until the session or
   * `isOver` changes.
   */
  protected readonly frame = computed(() => {
    const session = this.isOver() ? undefined : this.session.answer();
    // The host is the configured one; only identifiers come from outside.
    return (
      session &&
      this.sanitizer.bypassSecurityTrustResourceUrl(signatureAddress(this.template, session))
    );
  });

  /**
   * Browsers send `storage` events to the other tabs of the same origin, not to the one that made
   * the change. An emptied or removed procedure counts; a newly saved one has a value and is
   * ignored. `takeUntilDestroyed` without an argument needs the injection context of the
   * constructor.
   */
  constructor() {
    fromEvent<StorageEvent>(inject(DOCUMENT).defaultView!, 'storage')
      .pipe(
        filter(({ key, newValue }) => key === openSignature && !newValue),
        takeUntilDestroyed(),
      )
      .subscribe(() => void this.giveWay());
  }

  /** Another tab has changed what the frame shows. */
  private async giveWay(): Promise<void> {
    // Comes before any waiting, so that nobody goes on signing a procedure that another tab has
    // dropped.
    this.isOver.set(true);
    await this.authentification.askToCheckAgain();
    // Only now: the change may still have been on its way when it was announced.
    const enrolment = await firstValueFrom(this.users.getUser(this.login));
    // The page may have been left during either of the two waits, and must not redirect then.
    if (this.page.destroyed || !this.errors.isDone(enrolment)) return;
    await this.authentification.stepRedirection(enrolment.user, false);
  }

  /** Some refusals say what the person can do. */
  private explain(failed: ServiceFailure): void {
    const refusal = signatureRefusal(failed.data);
    // A reason that is not in the table of refusals gets the general error handling.
    if (!refusal) return this.errors.httpError(failed.data);
    // The signature is already finished, so there is nothing to correct: the person goes where a
    // signature ends.
    if (refusal === 'signed') return this.authentification.endAfterSignature();
    this.ui.showAlert(
      this.translate.instant('Numéro de téléphone portable invalide'),
      this.translate.instant(
        "Veuillez saisir votre numéro de téléphone portable au bon format à l'étape 2, puis revalidez votre adhésion.",
      ),
      () => void this.router.navigateByUrl(this.formAddress),
    );
  }
}

/**
 * Puts the two identifiers into the configured address. Each placeholder is replaced at its first
 * occurrence only. The replacements are functions because a replacement string would give `$`
 * sequences a meaning: "a$&b" has to stay "a$&b".
 */
export function signatureAddress(
  template: string,
  { memberId, signatureUiRedirectionId }: YousignSession,
): string {
  return template
    .replace('{{member}}', () => memberId)
    .replace('{{signatureUiRedirectionId}}', () => signatureUiRedirectionId);
}
