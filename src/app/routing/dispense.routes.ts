import type { Routes } from '@angular/router';
import { DispenseArea } from '@app/dispense/frame/dispense-area';
import { signatureRoutes } from './membership-ends';
import { UserResolver } from './user-resolver';

/** The steps open with the enrolment as the back office has it now. */
const resolve = { user: UserResolver };

export default [
  {
    path: '',
    component: DispenseArea,
    children: [
      {
        path: 'mes-informations',
        loadComponent: () =>
          import('@app/dispense/information/dispense-step-information').then(
            (m) => m.DispenseStepInformation,
          ),
        resolve,
      },
      {
        path: 'validation',
        loadComponent: () =>
          import('@app/dispense/validation/dispense-step-validation').then(
            (m) => m.DispenseStepValidation,
          ),
        resolve,
      },
      {
        path: 'attestation',
        loadComponent: () =>
          import('@app/dispense/attestation/attestation-pdf').then((m) => m.AttestationPdf),
      },
      {
        path: 'confirmation/:isSuccess',
        loadComponent: () =>
          import('@app/dispense/confirmation/dispense-step-confirmation').then(
            (m) => m.DispenseStepConfirmation,
          ),
      },
      ...signatureRoutes,
    ],
  },
] satisfies Routes;
