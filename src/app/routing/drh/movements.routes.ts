import type { Routes } from '@angular/router';
import { notAvailable } from '../not-available-route';
import { UserResolver } from '../user-resolver';

/** Employees who join, leave or change, and the end of the company's contract. */
export const movementsRoutes: Routes = [
  notAvailable('frais', { title: 'Liste frais médicaux' }),
  notAvailable('frais/fiche-salarie/:employeeId', { title: 'Fiche salarié' }),
  notAvailable('frais/modification', { title: 'Modification' }),
  notAvailable('frais/modification/:searchHash'),
  notAvailable('frais/modification-par-numSS/:routeName/:socialSecurityNumber'),
  notAvailable('frais/radiation', { title: 'Radiation' }),
  notAvailable('frais/radiation/:searchHash'),
  notAvailable('frais/radiation-par-numSS/:routeName/:socialSecurityNumber', {
    title: 'Radiation par num SS',
  }),
  notAvailable('pre-adhesion', { title: 'Pré-adhésion' }),
  notAvailable('adhesion/:adherentLogin', { title: 'Adhésion' }),
  ...['contract', 'information', 'beneficiary', 'bank', 'validation'].map((step) =>
    notAvailable(`adhesion/:adherentLogin/${step}`, {
      title: 'Adhésion',
      resolve: { user: UserResolver },
    }),
  ),
  notAvailable('resiliation'),
];
