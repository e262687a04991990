import type { Route } from '@angular/router';

/** The signature and the way back from it, for the enrolment and the exemption. */
export const signatureRoutes: Route[] = [
  {
    path: 'yousign',
    loadComponent: () => import('@app/membership/signature/yousign').then((m) => m.Yousign),
  },
  {
    path: 'yousign-redirect/:isSuccess',
    loadComponent: () =>
      import('@app/membership/signature/yousign-redirect').then((m) => m.YousignRedirect),
  },
];

/** Where an enrolment ends. */
export const membershipEndRoutes: Route[] = [
  {
    path: 'success',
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
    loadComponent: () =>
      import('@app/membership/ends/membership-closed-hierarchies').then(
        (m) => m.MembershipClosedHierarchies,
      ),
  },
];
