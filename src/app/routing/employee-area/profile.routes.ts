import type { Routes } from '@angular/router';
import { notAvailableToMember as notAvailable } from '../not-available-route';

const identity = () =>
  import('@app/employeeArea/profile/identity/identity').then((m) => m.Identity);

/** The member's contract, data and documents. */
export const profileRoutes: Routes = [
  notAvailable('mes-informations'),
  notAvailable('mes-documents'),
  notAvailable('mes-parametres'),
  notAvailable('mes-beneficiaires'),
  { path: 'mon-identite', loadComponent: identity, data: { isEditing: false } },
  { path: 'edit-identite', loadComponent: identity, data: { isEditing: true } },
  notAvailable('portability'),
  notAvailable('faq'),
];
