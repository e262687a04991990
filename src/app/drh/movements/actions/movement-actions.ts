/*
 * Carries out what is chosen for an employee: it asks for a yes, sends the request and tells the
 * result in a popup. `run` is the way in; it hands over to `start`, which picks the method for the
 * action. Decisions, reminders and cancellations go through `send`, which takes out the answers of
 * an ended session, while changes and terminations only lead to another page. After anything that
 * was sent, `run` informs the other tabs, then waits until the popups are closed before the caller
 * may refresh.
 */
import type { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { filter, fromEvent } from 'rxjs';
import type { ServiceFailure, ServiceResult } from '@app/core/http/service-result';
import { SessionOver } from '@app/core/http/session-over';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { SharedPopups } from '@app/core/popup/shared-popups';
import { UIService } from '@app/core/popup/ui-service';
import { toBase64Json } from '@app/core/reference/base64-json';
import { escapeHtml } from '@app/core/reference/texts';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DrhFraisService } from '../lists/drh-frais-service';
import { type ActionId, rowActionNames } from './row-actions';

/** Whom an action is about. */
export interface ActionPerson {
  civility: string;
  prenom: string;
  nomFamille: string;
  numSS: string | number;
  /** Of the online enrolment, as it came. */
  idDemandeWeb: string | number;
}

/** What the back office made of it; `notAsked` when nothing was sent. */
type ActionOutcome = 'notAsked' | 'done' | 'refused';

/**
 * Last part of the message's key, by code. `decide` falls back to `unknownError` for other codes,
 * and `decisionCode` uses the same keys to tell a code from any other body, so a new code has to
 * be added here.
 */
const decisionResults: Record<string, string> = {
  SUCCESS: 'success',
  INTERNAL_SERVER_ERROR: 'internalServerError',
  BAD_REQUEST_ID_DEMANDE_WEB_MISSING: 'badRequestIdDemandeWebMissing',
  DEJA_SURVALIDE: 'dejaSurvalide',
  DEJA_INVALIDE: 'dejaInvalide',
};

/**
 * Added right after `error`, hence the leading dot: `RELANCE_EXISTANTE_EN_COURS` gives
 * `remind.membership.request.error.existing.reminder`. Any other code adds nothing.
 */
const reminderRefusals: Record<string, string> = {
  ID_DEMANDE_WEB_INCONNU: '.unknown.idDemandeWeb',
  RELANCE_EXISTANTE_EN_COURS: '.existing.reminder',
  PAS_D_ADHESION_EN_COURS: '.no.ongoing.membership.request',
};

/** What HR managers do about an employee, from a row's menu and from the employee's sheet. */
@Injectable({ providedIn: 'root' })
export class MovementActions {
  private readonly service = inject(DrhFraisService);
  private readonly translate = inject(TranslateService);
  private readonly ui = inject(UIService);
  private readonly errors = inject(ErrorService);
  private readonly loader = inject(LoaderService);
  private readonly router = inject(Router);
  private readonly popups = inject(SharedPopups);
  private readonly hierarchies = inject(DrhHierarchyService);
  /** A row opens its sheet in another tab, and what is decided there changes the list in this one. */
  private readonly tabs = new BroadcastChannel('movements');
  /**
   * The channel is shared by all tabs of the site, which may show different companies, so only
   * messages with the id of the current one pass. The id is read at each message, not once.
   */
  readonly doneElsewhere = fromEvent<MessageEvent<string>>(this.tabs, 'message').pipe(
    filter(({ data }) => data === this.companyId()),
  );

  /**
   * Asks first, with the person's name. What is on the screen may be out of date afterwards, after a
   * refusal as well.
   */
  async run(action: ActionId, person: ActionPerson): Promise<ActionOutcome> {
    const outcome = await this.start(action, person);
    if (outcome === 'notAsked') return outcome;
    // A channel does not receive its own messages: this tab learns of the outcome from the
    // returned value. Posting before the wait lets other tabs refresh while the popup is still
    // open here.
    this.tabs.postMessage(this.companyId());
    // What came of it is read before the screen is brought up to date, which may fail by itself.
    await this.popups.allClosed();
    return outcome;
  }

  private companyId(): string | undefined {
    return this.hierarchies.getCurrentHierarchy()?.id;
  }

  private async start(action: ActionId, person: ActionPerson): Promise<ActionOutcome> {
    switch (action) {
      case 'validate':
      case 'invalidate':
        return this.decide(action === 'validate', person);
      case 'remind':
        return this.remind(person);
      case 'cancel':
        return this.cancel(person);
      case 'modify':
        // Ends in `notAsked` even after a yes, since no request has been sent yet: `run` then
        // neither informs the tabs nor waits for popups.
        return this.leaveFor('modification', action, person);
      case 'terminate':
        return this.leaveFor('radiation', action, person);
      case 'see':
        return 'notAsked';
    }
  }

  private async decide(isApproved: boolean, person: ActionPerson): Promise<ActionOutcome> {
    const verb = isApproved ? 'valider' : 'invalider';
    const heading = isApproved
      ? 'survalidation.popup.valider.title'
      : 'survalidation.bouton.invalider';
    const isSure = await this.ui.ask(
      this.text(heading),
      `<p>${this.text(`survalidation.popup.${verb}.message`)}</p>${nameLine(person)}`,
      {
        yes: this.text(`survalidation.popup.${verb}.oui`),
        no: this.text('survalidation.popup.valider.non'),
        danger: !isApproved,
      },
    );
    if (!isSure) return 'notAsked';
    const result = await this.send(() =>
      this.service.surValidation(person.idDemandeWeb, isApproved),
    );
    // The session has ended and `send` has already reported it, so no second popup follows.
    if (!result) return 'refused';
    const code = decisionCode(result);
    // An answer without a code gives an empty string, which is not in the table, so the message is
    // the one for `unknownError`.
    const ending = decisionResults[code] ?? 'unknownError';
    const message = this.text(`survalidation.result.popup.${verb}.${ending}`, person);
    const title = this.text(rowActionNames[isApproved ? 'validate' : 'invalidate']);
    // Goes by the code and not by `result.success`: an accepted request may still answer
    // `DEJA_INVALIDE`, which counts as refused.
    if (code === 'SUCCESS') this.ui.showAlert(title, message);
    else this.errors.showError(title, message);
    return code === 'SUCCESS' ? 'done' : 'refused';
  }

  private async remind(person: ActionPerson): Promise<ActionOutcome> {
    if (!(await this.confirm('remind', person))) return 'notAsked';
    const result = await this.send(() => this.service.remindMembershipRequest(person.idDemandeWeb));
    if (!result) return 'refused';
    const ending = result.success
      ? 'success'
      : `error${reminderRefusals[refusalCode(result)] ?? ''}`;
    this.tell('remind', `remind.membership.request.${ending}`, person);
    return result.success ? 'done' : 'refused';
  }

  private async cancel(person: ActionPerson): Promise<ActionOutcome> {
    if (!(await this.confirm('cancel', person))) return 'notAsked';
    const result = await this.send(() => this.service.cancelMembershipRequest(person.idDemandeWeb));
    if (!result) return 'refused';
    const ending = result.success ? 'success' : 'error';
    this.tell('cancel', `cancel.membership.request.${ending}`, person);
    return result.success ? 'done' : 'refused';
  }

  /** Nothing when the session has ended: the login page has the word then. */
  private async send<Result extends ServiceResult>(
    call: () => Promise<Result>,
  ): Promise<Result | undefined> {
    const result = await this.loader.withLoader(call);
    if (result.success) return result;
    const failure = result.data as HttpErrorResponse;
    // The cast above is only a convenience: the data may be a `SessionOver`, so its class is
    // checked before the status is read. Other failures go back to the caller, which has its own
    // words for them.
    if (!(failure instanceof SessionOver) && failure.status !== 401) return result;
    this.errors.httpError(failure);
    return undefined;
  }

  /** The page of the request finds the employee by the number in its address. */
  private async leaveFor(
    page: string,
    action: ActionId,
    person: ActionPerson,
  ): Promise<'notAsked'> {
    if (await this.confirm(action, person)) {
      const hash = toBase64Json({ socialSecurityNumber: person.numSS });
      void this.router.navigate(['/mon-espace-drh/frais', page, hash]);
    }
    return 'notAsked';
  }

  private confirm(action: ActionId, person: ActionPerson): Promise<boolean> {
    // Used for all actions but the two decisions, which have their own question in `decide`.
    const message = `<p><strong>${this.text(rowActionNames[action])}</strong></p>
      <p>${this.text('confirm.popup.concernate')}</p>${nameLine(person)}`;
    return this.ui.ask(this.text('confirm.popup.title'), message, {
      yes: this.text('reaffiliation.popup.confirm'),
      no: this.text('reaffiliation.popup.cancel'),
      danger: action === 'cancel',
    });
  }

  private tell(action: ActionId, message: string, person: ActionPerson): void {
    this.ui.showAlert(this.text(rowActionNames[action]), this.text(message, person));
  }

  /** Popups show HTML: names come escaped. */
  private text(key: string, person?: ActionPerson): string {
    if (!person) return this.translate.instant(key);
    const { civility: civilite, prenom, nomFamille: nom } = person;
    // These keys are the placeholders' names in the translations, so `nomFamille` has to be passed
    // as `nom`.
    const names = Object.entries({ civilite, prenom, nom });
    return this.translate.instant(
      key,
      Object.fromEntries(names.map(([name, value]) => [name, escapeHtml(value)])),
    );
  }
}

function nameLine({ civility, nomFamille, prenom, numSS }: ActionPerson): string {
  // Empty parts drop out before joining, so a missing number leaves neither brackets nor a double
  // space. The whole line is escaped once, after joining.
  const parts = [civility, nomFamille, prenom, numSS && `(${numSS})`];
  return `<p>${escapeHtml(parts.filter(Boolean).join(' '))}</p>`;
}

const refusalCode = ({ data }: ServiceFailure): string =>
  (data as HttpErrorResponse).error?.result ?? '';

/** A refusal's body is the code itself; a server that fails may give none, and without an answer there is none. */
function decisionCode(result: ServiceResult<{ body?: string } | null>): string {
  if (result.success) return result.data?.body ?? '';
  const { error, status } = result.data as HttpErrorResponse;
  // Status 0 stands for no answer at all and counts as a failure of the server.
  const hasFailed = !status || status >= 500;
  // A failed server may still send a known code, which is then kept: 500 with `DEJA_INVALIDE`
  // stays `DEJA_INVALIDE`, while 500 with null becomes `INTERNAL_SERVER_ERROR`. Below 500 the body
  // is taken as it is.
  return hasFailed && !(error in decisionResults) ? 'INTERNAL_SERVER_ERROR' : String(error);
}
