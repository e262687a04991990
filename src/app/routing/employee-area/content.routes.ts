import type { Routes } from '@angular/router';
import { LivretResolver } from '../livret-resolver';

const offersPdf = () => import('@app/employeeArea/home/offers/offers-pdf').then((m) => m.OffersPdf);
const advice = () => import('@app/employeeArea/home/advice/advice').then((m) => m.Advice);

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
  {
    path: 'offres',
    loadComponent: () => import('@app/employeeArea/home/offers/offers').then((m) => m.Offers),
  },
  {
    path: 'offres/:slug',
    loadComponent: () =>
      import('@app/employeeArea/home/offers/offer-detail').then((m) => m.OfferDetail),
  },
  {
    path: 'offres-et-actualites',
    loadComponent: () =>
      import('@app/employeeArea/home/phone/offers-and-news').then((m) => m.OffersAndNews),
  },
  { path: 'nos-conseils', loadComponent: advice },
  { path: 'nos-conseils/:categorySlug', loadComponent: advice },
  {
    path: 'nos-conseils/:categorySlug/:slug',
    loadComponent: () =>
      import('@app/employeeArea/home/advice/advice-single').then((m) => m.AdviceSingle),
  },
];

/** Documents that open in a tab of their own. */
export const contentPdfRoutes: Routes = [
  { path: 'pdf', loadComponent: offersPdf },
  { path: 'pdf/:slug', loadComponent: offersPdf },
];
