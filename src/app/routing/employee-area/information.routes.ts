import type { Routes } from '@angular/router';
import { dataProtectionRoute, termsRoute } from '../legal-text.routes';

/** Contact and legal pages inside the member area. */
export const informationRoutes: Routes = [
  {
    path: 'contact',
    loadComponent: () => import('@app/public/contact/contact').then((m) => m.Contact),
  },
  {
    path: 'link',
    loadComponent: () => import('@app/public/links/link').then((m) => m.Link),
  },
  termsRoute,
  dataProtectionRoute,
];
