import type { Routes } from '@angular/router';
import { askBeforeLeaving } from '../ask-before-leaving';

const identity = () =>
  import('@app/employeeArea/profile/identity/identity').then((m) => m.Identity);

/** The member's contract, data and documents. */
export const profileRoutes: Routes = [
  {
    path: 'mes-informations',
    loadComponent: () =>
      import('@app/employeeArea/profile/contract/mutuelle').then((m) => m.Mutuelle),
  },
  {
    path: 'mes-documents',
    loadComponent: () =>
      import('@app/employeeArea/profile/documents/documents').then((m) => m.Documents),
  },
  {
    path: 'mes-parametres',
    loadComponent: () =>
      import('@app/employeeArea/profile/settings/settings').then((m) => m.Settings),
  },
  {
    path: 'mes-beneficiaires',
    loadComponent: () =>
      import('@app/employeeArea/profile/beneficiaries/beneficiary').then((m) => m.Beneficiary),
  },
  { path: 'mon-identite', loadComponent: identity, data: { isEditing: false } },
  {
    path: 'edit-identite',
    canDeactivate: [askBeforeLeaving('employeeArea.account.identity.leave')],
    loadComponent: identity,
    data: { isEditing: true },
  },
  {
    path: 'portability',
    loadComponent: () =>
      import('@app/employeeArea/profile/portability/portability').then((m) => m.Portability),
  },
  {
    path: 'faq',
    loadComponent: () => import('@app/employeeArea/profile/faq/faq').then((m) => m.Faq),
  },
];
