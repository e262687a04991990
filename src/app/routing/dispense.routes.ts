import type { Routes } from '@angular/router';
import { DispenseArea } from '@app/dispense/frame/dispense-area';
import { askBeforeLeavingStep } from './ask-before-leaving';
import { stepResolver } from './enrolment-resolver';
import { signatureRoutes } from './membership-ends';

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
        resolve: { user: stepResolver(2) },
        canDeactivate: [askBeforeLeavingStep],
      },
      {
        path: 'validation',
        loadComponent: () =>
          import('@app/dispense/validation/dispense-step-validation').then(
            (m) => m.DispenseStepValidation,
          ),
        resolve: { user: stepResolver(3) },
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
      ...signatureRoutes(3),
    ],
  },
] satisfies Routes;
