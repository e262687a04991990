import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { serverErrorBody } from '@app/core/http/server-error-body';
import { ErrorService } from '@app/core/popup/error-service';
import { UIService } from '@app/core/popup/ui-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { enterArea } from '@app/core/session/enter-area';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { ClosedHierarchiesService } from './closed-hierarchies-service';
import { declaredMotive } from './enrolment-calls';
import { exemptionSignature, exemptionValidation, isOutOfTurn, nextStep } from './membership-steps';
import type { MembershipUser } from './membership-user';

const closedPage = '/espace-adhesion/closed-hierarchy';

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
  private readonly storage = inject(LocalStorageService);

  /** Whether the step has opened, or the page that says why there is none. */
  stepRedirection(user: MembershipUser, isHr: boolean): Promise<boolean> {
    return enterArea(this.router, this.isClosed(user, isHr) ? closedPage : nextStep(user, isHr));
  }

  /** Where people belong who open a step, counted from 1, that is not theirs to open. */
  checkStep(
    stepNumber: number,
    user: MembershipUser,
    isHr: boolean,
    path: string,
  ): string | undefined {
    if (this.isClosed(user, isHr)) return closedPage;
    if (isOutOfTurn(stepNumber, user, isHr, path)) return nextStep(user, isHr);
    return path === exemptionSignature && !this.isDeclared(user) ? exemptionValidation : undefined;
  }

  /** Says why another step has opened than the one that was asked for. At the start, nobody has asked. */
  explainDetour(place: string): void {
    if (!this.router.navigated || place === closedPage) return;
    this.ui.showAlert('', this.translate.instant('membership.stepFirst'));
  }

  /**
   * What is to be signed, or handed over, may not be what its person has checked. Resolves once they have read so: the
   * step that comes next is to open then.
   */
  askToCheckAgain(): Promise<void> {
    return new Promise((resolve) => {
      this.ui.showAlert(
        this.translate.instant('membership.changed.title'),
        this.translate.instant('membership.changed.message'),
        () => resolve(),
      );
    });
  }

  /** Tells why an enrolment or exemption could not be saved. */
  explainRefusal(failure: unknown): void {
    if (serverErrorBody(failure).message === alreadySigned) this.endAfterSignature();
    else this.errors.httpError(failure);
  }

  /** There is nothing left to do for somebody who has signed. */
  endAfterSignature(): void {
    const message: string = this.translate.instant('membership.yousign.isfinished.texte');
    this.ui.showAlert('', message, () => this.authentification.clearSession());
  }

  /** Another motive asks for another declaration. */
  private isDeclared({ dispense }: MembershipUser): boolean {
    return this.storage.getData(declaredMotive) === dispense?.motif.codeMotif;
  }

  /** HR managers go on: there is no other way to enrol their employees. */
  private isClosed({ contract }: MembershipUser, isHr: boolean): boolean {
    return !isHr && this.closedHierarchies.getClosedMessage(contract.idHierarchy) !== null;
  }
}
