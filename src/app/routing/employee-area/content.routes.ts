import type { Routes } from '@angular/router';
import { LivretResolver } from '../livret-resolver';
import { notAvailableToMember as notAvailable } from '../not-available-route';

const offersPdf = () => import('@app/employeeArea/home/offers/offers-pdf').then((m) => m.OffersPdf);

/** Services, partner offers and health advice. */
export const contentRoutes: Routes = [
  {
    path: 'mes-services',
    resolve: { livret: LivretResolver },
    loadComponent: () => import('@app/employeeArea/home/services/service').then((m) => m.Service),
  },
  {
    path: 'mes-services/:slug',
    resolve: { livret: LivretResolver },
    loadComponent: () => import('@app/employeeArea/home/services/single').then((m) => m.Single),
  },
  notAvailable('offres'),
  notAvailable('offres/:slug'),
  notAvailable('offres-et-actualites'),
  notAvailable('nos-conseils'),
  notAvailable('nos-conseils/:categorySlug'),
  notAvailable('nos-conseils/:categorySlug/:slug'),
];

/** Documents that open in a tab of their own. */
export const contentPdfRoutes: Routes = [
  { path: 'pdf', loadComponent: offersPdf },
  { path: 'pdf/:slug', loadComponent: offersPdf },
];
