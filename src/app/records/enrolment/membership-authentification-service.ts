import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { serverErrorBody } from '@app/core/http/server-error-body';
import { pathOf } from '@app/core/platform/path-of';
import { ErrorService } from '@app/core/popup/error-service';
import { UIService } from '@app/core/popup/ui-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { enterArea } from '@app/core/session/enter-area';
import { ClosedHierarchiesService } from './closed-hierarchies-service';
import { isOutOfTurn, nextStep } from './membership-steps';
import type { MembershipUser } from './membership-user';

/** What the back office answers once an enrolment is signed. */
const alreadySigned = 'Une demande a déjà été faite pour ce numéro de sécurité sociale';

/** Resumes an enrolment where it was left. */
@Injectable({ providedIn: 'root' })
export class MembershipAuthentificationService {
  private readonly router = inject(Router);
  private readonly closedHierarchies = inject(ClosedHierarchiesService);
  private readonly authentification = inject(AuthentificationService);
  private readonly errors = inject(ErrorService);
  private readonly ui = inject(UIService);
  private readonly translate = inject(TranslateService);

  /** Whether the step has opened. */
  stepRedirection(user: MembershipUser, isHr: boolean): Promise<boolean> {
    return enterArea(this.router, nextStep(user, isHr));
  }

  /** Leads away from a step that is not the person's to open, counted from 1. */
  checkStep(stepNumber: number, user: MembershipUser, isHr: boolean): void {
    if (this.closedHierarchies.redirectIfHierarchyClosed(user, isHr)) return;
    const path = pathOf(this.router.url);
    if (isOutOfTurn(stepNumber, user, isHr, path)) void this.stepRedirection(user, isHr);
  }

  /** Tells why an enrolment or exemption could not be saved. */
  explainRefusal(failure: unknown): void {
    if (serverErrorBody(failure).message === alreadySigned) this.endAfterSignature();
    else this.errors.httpError(failure);
  }

  /** There is nothing left to do for somebody who has signed. */
  endAfterSignature(): void {
    const message: string = this.translate.instant('membership.yousign.isfinished.texte');
    this.ui.showAlert('', message, () => this.authentification.clearSession(false));
  }
}
