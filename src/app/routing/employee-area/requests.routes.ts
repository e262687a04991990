import type { ResolveFn, Routes, UrlMatcher } from '@angular/router';
import { requestLinks } from '@app/frame/employee-menu';
import type { PageData } from '@app/frame/page-data';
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

/** A form stands alone. */
const linksOfHub: ResolveFn<unknown> = ({ params }) => (params['slug'] ? [] : requestLinks);

/** The requests hub, whose addresses name the form and what is known already. */
export const requestsRoutes: Routes = [
  {
    matcher: requests,
    data: { phoneTitle: 'employeeArea.menu.message', phoneTab: 'message' } satisfies PageData,
    resolve: { phoneLinks: linksOfHub },
    canDeactivate: [askBeforeLeaving('employeeArea.message.leaveRequest')],
    loadComponent: () => import('@app/employeeArea/message/message').then((m) => m.Message),
  },
];
