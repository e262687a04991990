/*
 * Shows pages of the public part inside the member's frame, with titles for the phone. The legal
 * texts sit under an empty path without a component, so the router passes them its phoneBack and
 * their shared route objects need not know of it.
 */
import type { Routes } from '@angular/router';
import type { PageData } from '@app/frame/page-data';
import { dataProtectionRoute, termsRoute } from '../legal-text.routes';

/** Contact and legal pages inside the member area. */
export const informationRoutes: Routes = [
  {
    path: 'contact',
    data: { phoneTitle: 'employeeArea.appMobile.title.contact' } satisfies PageData,
    loadComponent: () => import('@app/public/contact/contact').then((m) => m.Contact),
  },
  {
    path: 'link',
    data: { phoneTitle: 'employeeArea.link.title' } satisfies PageData,
    loadComponent: () => import('@app/public/links/link').then((m) => m.Link),
  },
  {
    path: '',
    data: { phoneBack: '/mon-espace/about' } satisfies PageData,
    children: [termsRoute, dataProtectionRoute],
  },
];
