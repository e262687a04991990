import type { Routes } from '@angular/router';
import { notAvailableToMember as notAvailable } from '../not-available-route';

/** The first screens after sign-in, and what the phone app has beside them. */
export const homeRoutes: Routes = [
  notAvailable('tableau-de-bord'),
  notAvailable('professionnels-de-sante'),
  {
    path: 'notifications',
    loadComponent: () =>
      import('@app/employeeArea/home/notifications/notification').then((m) => m.Notification),
  },
  notAvailable('account'),
  notAvailable('language'),
  notAvailable('about'),
];
