import type { Routes } from '@angular/router';
import { notAvailableToMember as notAvailable } from '../not-available-route';

/** The requests hub, whose addresses name the form and what is known already. */
export const requestsRoutes: Routes = [
  notAvailable('mes-demandes'),
  notAvailable('mes-demandes/:slug'),
  notAvailable('mes-demandes/:slug/:secondSlug'),
  notAvailable('mes-demandes/:slug/:teletransmission/:firstname'),
];
