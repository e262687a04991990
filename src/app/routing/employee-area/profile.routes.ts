import type { Routes } from '@angular/router';
import { notAvailableToMember as notAvailable } from '../not-available-route';

/** The member's contract, data and documents. */
export const profileRoutes: Routes = [
  notAvailable('mes-informations'),
  notAvailable('mes-documents'),
  notAvailable('mes-parametres'),
  notAvailable('mes-beneficiaires'),
  notAvailable('mon-identite'),
  notAvailable('edit-identite'),
  notAvailable('portability'),
  notAvailable('faq'),
];
