import type { Routes } from '@angular/router';
import { notAvailable } from './not-available-route';

const loginPage = () => import('../login/login').then((m) => m.Login);

/** Every login address opens the same page, which tells its variants apart by the address. */
const loginRoutes: Routes = [
  'login',
  'login/:encoded_credentials',
  'login/session-expire',
  'login/forgot-username',
  'login/reset-password/:id/:token/:userType',
].map((path) => ({ path, loadComponent: loginPage }));

export const publicRoutes: Routes = [
  notAvailable('contact-offline'),
  notAvailable('link-offline'),
  notAvailable('terms'),
  notAvailable('claims'),
  notAvailable('data-protection'),
  notAvailable('prevent-ie'),
  ...loginRoutes,
  {
    path: 'maintenance',
    loadComponent: () => import('../public/maintenance/maintenance').then((m) => m.Maintenance),
  },
  notAvailable('maintenance-app-mobile'),
  notAvailable('maintenance-app-version'),
  notAvailable('onboarding'),
];
