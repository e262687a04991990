import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import type { MembershipUser } from './membership-user';

/** The step after the last one saved, in the enrolment area and in the HR area. */
const steps = [
  { member: 'ma-mutuelle', hr: 'contract' },
  { member: 'mon-identite', hr: 'information' },
  { member: 'mes-beneficiaires', hr: 'beneficiary' },
  { member: 'mes-coordonnees-bancaires', hr: 'bank' },
  { member: 'validation', hr: 'validation' },
  { member: 'validation', hr: 'validation' },
];

/** Resumes an enrolment where it was left. */
@Injectable({ providedIn: 'root' })
export class MembershipAuthentificationService {
  private readonly router = inject(Router);

  /** Whether the step has opened. */
  stepRedirection(user: MembershipUser, isHr: boolean): Promise<boolean> {
    return this.router.navigateByUrl(nextStep(user, isHr));
  }
}

export function nextStep(
  { step = 0, isDispense, employeeId }: MembershipUser,
  isHr: boolean,
): string {
  const next = steps[step] ?? steps[0];
  if (isHr) return `/mon-espace-drh/adhesion/${encodeURIComponent(employeeId)}/${next.hr}`;
  if (!isDispense) return `/espace-adhesion/etape/${next.member}`;
  return step === 1 || step === 2
    ? '/dispense/mes-informations'
    : `/espace-adhesion/etape/${steps[0].member}`;
}
