import type { Routes } from '@angular/router';
import { notAvailableToMember as notAvailable } from '../not-available-route';

/** Services, partner offers and health advice. */
export const contentRoutes: Routes = [
  notAvailable('mes-services'),
  notAvailable('mes-services/:slug'),
  notAvailable('offres'),
  notAvailable('offres/:slug'),
  notAvailable('offres-et-actualites'),
  notAvailable('nos-conseils'),
  notAvailable('nos-conseils/:categorySlug'),
  notAvailable('nos-conseils/:categorySlug/:slug'),
];

/** Documents that open in a tab of their own. */
export const contentPdfRoutes: Routes = [notAvailable('pdf'), notAvailable('pdf/:slug')];
