/*
 * Builds the step routes of an enrolment from one ordered table, so that two audiences get the
 * same screens, resolvers and leave guard under different addresses.
 */
import type { Route } from '@angular/router';
import { askBeforeLeavingStep } from './ask-before-leaving';
import { stepResolver } from './enrolment-resolver';

/**
 * The order of the rows is the numbering: 'ma-mutuelle' has index 0 and is step 1, 'validation' is
 * step 5. A row put in or moved renumbers those after it, and the 5 given to signatureRoutes in
 * membership.routes.ts has to follow by hand.
 */
const pages: [member: string, hr: string, loadComponent: Route['loadComponent']][] = [
  [
    'ma-mutuelle',
    'contract',
    () => import('@app/membership/steps/plan/step-mutuelle').then((m) => m.StepMutuelle),
  ],
  [
    'mon-identite',
    'information',
    () => import('@app/membership/steps/identity/step-identity').then((m) => m.StepIdentity),
  ],
  [
    'mes-beneficiaires',
    'beneficiary',
    () =>
      import('@app/membership/steps/beneficiaries/step-beneficiary').then((m) => m.StepBeneficiary),
  ],
  [
    'mes-coordonnees-bancaires',
    'bank',
    () => import('@app/membership/steps/bank/step-bank').then((m) => m.StepBank),
  ],
  [
    'validation',
    'validation',
    () => import('@app/membership/steps/validation/step-validation').then((m) => m.StepValidation),
  ],
];

/**
 * pathOf picks from both names: the second row becomes 'etape/mon-identite' for a member and
 * 'information' for HR.
 */
const stepRoutes = (pathOf: (member: string, hr: string) => string) =>
  pages.map(([member, hr, loadComponent], index): Route => ({
    path: pathOf(member, hr),
    loadComponent,
    resolve: { user: stepResolver(index + 1) },
    canDeactivate: [askBeforeLeavingStep],
  }));

/** The steps for an employee who enrols. */
export const memberStepRoutes = stepRoutes((member) => `etape/${member}`);

/** The same for an HR manager who enrols an employee. */
export const hrStepRoutes = stepRoutes((_member, hr) => hr);
