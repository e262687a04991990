import { type Signal, computed, inject } from '@angular/core';
import { Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { PlatformService } from '@app/core/platform/platform-service';
import { SessionRecord } from '@app/core/session/session-record';
import { type StepNumber, stepAddress } from '@app/records/enrolment/membership-steps';
import type { MembershipUserPayload } from '@app/records/enrolment/membership-user';
import { selectEnrolment } from '@app/records/enrolment/select-enrolment';

export interface EnrolmentStep {
  /** The enrolling employee's, for every call. */
  readonly login: Signal<string>;
  /** In the HR space, which has words and links of its own. */
  readonly isHr: boolean;
  readonly enrolment: Signal<MembershipUserPayload | null>;
  /** Opens another step. */
  open(step: StepNumber): Promise<boolean>;
}

/**
 * What the steps of the enrolment have in common. HR managers open them for an employee, whose login is
 * in the address; the router puts it into the step's input:
 *
 *     readonly adherentLogin = input<string>();
 *     protected readonly step = enrolmentStep(this.adherentLogin);
 */
export function enrolmentStep(adherentLogin: Signal<string | undefined>): EnrolmentStep {
  const router = inject(Router);
  const ownLogin = inject(SessionRecord).readSession().login ?? '';
  const isHr = inject(PlatformService).isDrhPlatform();
  // The router fills inputs from search parameters too.
  const login = computed(() => (isHr && adherentLogin()) || ownLogin);
  return {
    login,
    isHr,
    enrolment: inject(Store).selectSignal(selectEnrolment),
    open: (step) => router.navigateByUrl(stepAddress(step, login(), isHr)),
  };
}
