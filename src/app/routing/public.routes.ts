import type { Data, Route, Routes } from '@angular/router';
import { dataProtectionRoute, legalTextsOnWeb, publicArea, termsRoute } from './legal-text.routes';

const loginPage = () => import('@app/login/login').then((m) => m.Login);

/** Every login address opens the same page, which tells its variants apart by the address. */
const loginRoutes: Routes = [
  'login',
  'login/:encoded_credentials',
  'login/session-expire',
  'login/forgot-username',
  'login/reset-password/:id/:token/:userType',
].map((path) => ({ path, data: { readsItsLink: true }, loadComponent: loginPage }));

/** Pages that stand in the visitors' frame. */
const framedPages: Routes = [
  {
    path: 'contact-offline',
    loadComponent: () =>
      import('@app/public/contact/contact-offline').then((m) => m.ContactOffline),
  },
  {
    path: 'link-offline',
    loadComponent: () => import('@app/public/links/link-offline').then((m) => m.LinkOffline),
  },
  {
    path: 'claims',
    loadComponent: () => import('@app/public/claims/claims').then((m) => m.Claims),
  },
];

/** A legal text in the phone app, outside the member area. */
const phoneText = (text: Route, data: Data = {}): Route => ({
  path: '',
  data,
  loadComponent: () => import('@app/public/phone-text-area').then((m) => m.PhoneTextArea),
  children: [text],
});

export const publicRoutes: Routes = [
  // Before the frames: without a page, an address would show one of them empty.
  { path: '', pathMatch: 'full', redirectTo: 'login' },
  {
    path: '',
    loadComponent: publicArea,
    children: framedPages,
  },
  legalTextsOnWeb,
  phoneText(termsRoute, { alwaysHeader: true }),
  phoneText(dataProtectionRoute),
  ...loginRoutes,
  {
    path: 'prevent-ie',
    loadComponent: () => import('@app/public/prevent-ie/prevent-ie').then((m) => m.PreventIe),
  },
  {
    path: 'maintenance',
    loadComponent: () => import('@app/public/maintenance/maintenance').then((m) => m.Maintenance),
  },
  {
    path: 'maintenance-app-mobile',
    loadComponent: () =>
      import('@app/public/app-closed/app-maintenance-mobile').then((m) => m.AppMaintenanceMobile),
  },
  {
    path: 'maintenance-app-version',
    loadComponent: () =>
      import('@app/public/app-closed/app-maintenance-version').then((m) => m.AppMaintenanceVersion),
  },
  {
    path: 'onboarding',
    loadComponent: () => import('@app/public/onboarding/onboarding').then((m) => m.Onboarding),
  },
];
