import type { MembershipMisc } from './membership-record';
import type { MembershipUser } from './membership-user';

/** Where each step of the enrolment is: in the enrolment area, and where HR enrols an employee. */
export const membershipSteps = [
  {
    label: 'membership.stepTitle.mutuelle',
    hrLabel: 'Contrat santé',
    member: 'ma-mutuelle',
    hr: 'contract',
  },
  {
    label: 'membership.stepTitle.identity',
    hrLabel: 'Informations',
    member: 'mon-identite',
    hr: 'information',
  },
  {
    label: 'membership.stepTitle.beneficiary',
    hrLabel: 'Bénéficiaires',
    member: 'mes-beneficiaires',
    hr: 'beneficiary',
  },
  {
    label: 'membership.stepTitle.bank',
    hrLabel: 'Données bancaires',
    member: 'mes-coordonnees-bancaires',
    hr: 'bank',
  },
  {
    label: 'membership.stepTitle.validate',
    hrLabel: 'Validation',
    member: 'validation',
    hr: 'validation',
  },
] as const;

export type StepNumber = 1 | 2 | 3 | 4 | 5;

const exemption = '/dispense';
export const exemptionInformation = `${exemption}/mes-informations`;
export const exemptionValidation = `${exemption}/validation`;
export const exemptionSignature = `${exemption}/yousign`;

/** Steps are counted from 1. */
export function stepAddress(step: StepNumber, employeeId: string, isHr: boolean): string {
  const { member, hr } = membershipSteps[step - 1];
  return isHr
    ? `/mon-espace-drh/adhesion/${encodeURIComponent(employeeId)}/${hr}`
    : `/espace-adhesion/etape/${member}`;
}

/** The number of the step at an address, in either space. */
export function stepOf(path: string): StepNumber | undefined {
  const index = membershipSteps.findIndex(
    ({ member, hr }) =>
      path === `/espace-adhesion/etape/${member}` ||
      (path.startsWith('/mon-espace-drh/adhesion/') && path.endsWith(`/${hr}`)),
  );
  return index < 0 ? undefined : ((index + 1) as StepNumber);
}

/**
 * What to note as the last step that is done once this one is ended with its own button. Another tab, or HR, may
 * have changed an earlier step since: that one is still to be ended.
 */
export const endStep = (step: StepNumber, { state = 0 }: MembershipMisc = {}): number =>
  state < step - 1 ? state : step;

/** The same for a change within a step: it is to be ended again, and so are those after it. */
export const reopenStep = (step: StepNumber, { state = 0 }: MembershipMisc = {}): number =>
  Math.min(state, step - 1);

type Progress = Pick<MembershipUser, 'employeeId' | 'step' | 'isDispense' | 'hasToGiveAccount'>;

/** The last step that is done, counted from 1. What HR has said of accounts is not all that counts. */
const lastStep = ({ step = 0, hasToGiveAccount }: Progress, isHr: boolean) =>
  hasToGiveAccount && !isHr ? Math.min(step, 3) : step;

/** The step after the last one that is done. */
export function nextStep(user: Progress, isHr: boolean): string {
  const { isDispense, employeeId } = user;
  const step = lastStep(user, isHr);
  if (isDispense && !isHr) {
    return step === 1 || step === 2 ? exemptionInformation : stepAddress(1, employeeId, false);
  }
  const next = step >= 1 && step <= 5 ? Math.min(step + 1, 5) : 1;
  return stepAddress(next as StepNumber, employeeId, isHr);
}

/** Whether a step is not the person's to open: in the other flow, or more than one step ahead. */
export function isOutOfTurn(
  stepNumber: number,
  user: Progress,
  isHr: boolean,
  path: string,
): boolean {
  if (stepNumber - 1 > lastStep(user, isHr)) return true;
  if (isHr) return false;
  return user.isDispense
    ? !path.startsWith(exemption) && path !== stepAddress(1, user.employeeId, false)
    : !path.startsWith('/espace-adhesion');
}
