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

/** Pages that stand in the visitors' frame. */
const framedPages: Routes = [
  {
    path: 'contact-offline',
    loadComponent: () => import('../public/contact/contact-offline').then((m) => m.ContactOffline),
  },
  {
    path: 'link-offline',
    loadComponent: () => import('../public/links/link-offline').then((m) => m.LinkOffline),
  },
];

export const publicRoutes: Routes = [
  {
    path: '',
    loadComponent: () => import('../public/public-area').then((m) => m.PublicArea),
    children: framedPages,
  },
  notAvailable('terms'),
  notAvailable('claims'),
  notAvailable('data-protection'),
  ...loginRoutes,
  {
    path: 'prevent-ie',
    loadComponent: () => import('../public/prevent-ie/prevent-ie').then((m) => m.PreventIe),
  },
  {
    path: 'maintenance',
    loadComponent: () => import('../public/maintenance/maintenance').then((m) => m.Maintenance),
  },
  {
    path: 'maintenance-app-mobile',
    loadComponent: () =>
      import('../public/app-closed/app-maintenance-mobile').then((m) => m.AppMaintenanceMobile),
  },
  {
    path: 'maintenance-app-version',
    loadComponent: () =>
      import('../public/app-closed/app-maintenance-version').then((m) => m.AppMaintenanceVersion),
  },
  {
    path: 'onboarding',
    loadComponent: () => import('../public/onboarding/onboarding').then((m) => m.Onboarding),
  },
];
