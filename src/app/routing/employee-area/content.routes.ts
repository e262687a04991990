/*
 * Routes members to services, offers and advice, and tells the phone frame which title, tab, links
 * and way back to show. Base objects hold the data that related pages share, and the routes spread
 * or override them. Where the title depends on the slug, a resolver supplies it, and the router
 * lays resolved values over the static data of the same name.
 */
import type { ResolveFn, Routes } from '@angular/router';
import { adviceLinks } from '@app/frame/employee-menu';
import type { PageData } from '@app/frame/page-data';
import { LivretResolver } from '../livret-resolver';

/**
 * The documents are routed apart from the framed pages, with and without a slug.
 */
const offersPdf = () => import('@app/employeeArea/home/offers/offers-pdf').then((m) => m.OffersPdf);
/**
 * Serves the bare address and the one with a category. The bare one lights the first of
 * adviceLinks, as it names no category itself.
 */
const advice = () => import('@app/employeeArea/home/advice/advice').then((m) => m.Advice);

/**
 * There is no phoneBack here, as this is the tab's own first page; the route of a single service
 * adds one.
 */
const services: PageData = {
  phoneTitle: 'employeeArea.appMobile.title.service',
  phoneTab: 'services',
};
/** The edition for people abroad has others, which keep the common title. */
const serviceTitles: Record<string, string> = {
  optique: 'employeeArea.expense.actList.Optique',
  dentaire: 'employeeArea.expense.actList.Dentaire',
  hospitalisation: 'employeeArea.expense.actList.Hospitalisation',
  'bien-etre': 'employeeArea.expense.act.legend.BienEtre',
  'medcine-de-ville': 'employeeArea.expense.actList.MedecineDeVille',
  'autres-services': 'employeeArea.expense.actList.Autres',
};
/**
 * The slug 'optique' gives the Optique title, while 'assistor' is not in the table and falls back
 * to the common one.
 */
const serviceTitle: ResolveFn<unknown> = ({ params }) =>
  serviceTitles[params['slug']] ?? services.phoneTitle;

/**
 * The offers tab opens here, so no way back is set.
 */
const offersAndNews: PageData = {
  phoneTitle: 'employeeArea.appMobile.title.offersAndNews',
  phoneTab: 'offers',
};
/**
 * Offers and, through the spread below, advice lead back to the tab's first page.
 */
const offers: PageData = {
  phoneTitle: 'employeeArea.appMobile.title.offers',
  phoneBack: '/mon-espace/offres-et-actualites',
  phoneTab: 'offers',
};
/**
 * Only 'audika' and 'optic' have titles of their own: 'optic' ends the key with 'optic', and
 * 'other' ends it with 'medelune'.
 */
const offerTitle: ResolveFn<unknown> = ({ params: { slug } }) =>
  `employeeArea.appMobile.title.offer.${['audika', 'optic'].includes(slug) ? slug : 'medelune'}`;
/**
 * The spread comes first, so that the title below replaces the one of the offers while the way
 * back and the tab stay.
 */
const news: PageData = {
  ...offers,
  phoneTitle: 'employeeArea.appMobile.title.advice',
  phoneLinks: adviceLinks,
};

/** Services, partner offers and health advice. */
export const contentRoutes: Routes = [
  {
    path: 'mes-services',
    data: services,
    resolve: { livret: LivretResolver },
    loadComponent: () => import('@app/employeeArea/home/services/service').then((m) => m.Service),
  },
  {
    path: 'mes-services/:slug',
    data: { ...services, phoneBack: '/mon-espace/mes-services' } satisfies PageData,
    resolve: { livret: LivretResolver, phoneTitle: serviceTitle },
    loadComponent: () => import('@app/employeeArea/home/services/single').then((m) => m.Single),
  },
  {
    path: 'offres',
    data: offers,
    loadComponent: () => import('@app/employeeArea/home/offers/offers').then((m) => m.Offers),
  },
  {
    path: 'offres/:slug',
    data: offers,
    resolve: { phoneTitle: offerTitle },
    // The static title in offers gives way to the resolved one.
    loadComponent: () =>
      import('@app/employeeArea/home/offers/offer-detail').then((m) => m.OfferDetail),
  },
  {
    path: 'offres-et-actualites',
    data: offersAndNews,
    loadComponent: () =>
      import('@app/employeeArea/home/phone/offers-and-news').then((m) => m.OffersAndNews),
  },
  {
    path: 'nos-conseils',
    data: { ...news, litEntry: adviceLinks[0].route } satisfies PageData,
    loadComponent: advice,
  },
  { path: 'nos-conseils/:categorySlug', data: news, loadComponent: advice },
  {
    path: 'nos-conseils/:categorySlug/:slug',
    data: news,
    loadComponent: () =>
      import('@app/employeeArea/home/advice/advice-single').then((m) => m.AdviceSingle),
  },
];

/** Documents that open in a tab of their own. */
export const contentPdfRoutes: Routes = [
  { path: 'pdf', loadComponent: offersPdf },
  { path: 'pdf/:slug', loadComponent: offersPdf },
];
