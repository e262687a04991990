import type { Routes } from '@angular/router';

/** The first screens after sign-in, and what the phone app has beside them. */
export const homeRoutes: Routes = [
  {
    path: 'tableau-de-bord',
    loadComponent: () =>
      import('@app/employeeArea/home/dashboard/dashboard').then((m) => m.Dashboard),
  },
  {
    path: 'professionnels-de-sante',
    loadComponent: () =>
      import('@app/employeeArea/home/phone/health-professionals').then(
        (m) => m.HealthProfessionals,
      ),
  },
  {
    path: 'notifications',
    loadComponent: () =>
      import('@app/employeeArea/home/notifications/notification').then((m) => m.Notification),
  },
  {
    path: 'account',
    loadComponent: () => import('@app/employeeArea/home/phone/account').then((m) => m.Account),
  },
  {
    path: 'language',
    loadComponent: () => import('@app/employeeArea/home/phone/language').then((m) => m.Language),
  },
  {
    path: 'about',
    loadComponent: () => import('@app/employeeArea/home/phone/about').then((m) => m.About),
  },
];
