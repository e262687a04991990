import type { Routes, UrlMatcher } from '@angular/router';
import { askBeforeLeaving } from '../ask-before-leaving';

/**
 * One route for all the addresses of requests, so that a form stays as it is when its address comes to
 * name the chosen type:
 *
 *     mes-demandes/:slug/:secondSlug
 *     mes-demandes/:slug/:teletransmission/:firstname
 */
const requests: UrlMatcher = (segments) => {
  const [page, ...given] = segments;
  if (page?.path !== 'mes-demandes' || given.length > 3) return null;
  const names =
    given.length === 3 ? ['slug', 'teletransmission', 'firstname'] : ['slug', 'secondSlug'];
  const named = given.map((segment, place) => [names[place], segment]);
  return { consumed: segments, posParams: Object.fromEntries(named) };
};

/** The requests hub, whose addresses name the form and what is known already. */
export const requestsRoutes: Routes = [
  {
    matcher: requests,
    canDeactivate: [askBeforeLeaving('employeeArea.message.leaveRequest')],
    loadComponent: () => import('@app/employeeArea/message/message').then((m) => m.Message),
  },
];
