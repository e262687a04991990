/*
 * Declares the child routes for the signature and for the outcomes of an enrolment, each loading
 * its screen on demand. The signature routes come from a function, because the caller's step
 * number goes into stepResolver. The end routes are a fixed list to spread among a parent's
 * children.
 */
import type { Route } from '@angular/router';
import { EndResolver, stepResolver } from './enrolment-resolver';

/** The signature and the way back from it. `step` is the one in which people decide to sign. */
export const signatureRoutes = (step: number): Route[] => [
  {
    path: 'yousign',
    resolve: { user: stepResolver(step) },
    loadComponent: () => import('@app/membership/signature/yousign').then((m) => m.Yousign),
  },
  {
    path: 'yousign-redirect/:isSuccess',
    // isSuccess reaches the screen as text, so 'false' is a non-empty and therefore truthy string.
    loadComponent: () =>
      import('@app/membership/signature/yousign-redirect').then((m) => m.YousignRedirect),
  },
];

/** Where an enrolment ends. */
export const membershipEndRoutes: Route[] = [
  {
    path: 'success',
    resolve: { user: EndResolver },
    loadComponent: () =>
      import('@app/membership/ends/membership-success').then((m) => m.MembershipSuccess),
  },
  {
    path: 'cancel',
    loadComponent: () =>
      import('@app/membership/ends/membership-cancel').then((m) => m.MembershipCancel),
  },
  {
    path: 'closed-hierarchy',
    resolve: { user: EndResolver },
    loadComponent: () =>
      import('@app/membership/ends/membership-closed-hierarchies').then(
        (m) => m.MembershipClosedHierarchies,
      ),
  },
];
