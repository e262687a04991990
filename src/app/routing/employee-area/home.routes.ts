/*
 * Opens the dashboard and the screens that the phone app has beside it. The data of a route tells
 * the frame its title, the lit tab and where the back arrow leads; accountData fills these in for
 * the screens below the account page.
 */
import type { Routes } from '@angular/router';
import { requestLinks } from '@app/frame/employee-menu';
import type { PageData } from '@app/frame/page-data';
import { accountData } from './account-data';

/** The first screens after sign-in, and what the phone app has beside them. */
export const homeRoutes: Routes = [
  {
    path: 'tableau-de-bord',
    // It has no page data, so the frame gets no title or way back from this route.
    loadComponent: () =>
      import('@app/employeeArea/home/dashboard/dashboard').then((m) => m.Dashboard),
  },
  {
    path: 'professionnels-de-sante',
    data: {
      phoneTitle: 'employeeArea.appMobile.title.healthProfessionals',
      phoneBack: '/mon-espace/tableau-de-bord',
    } satisfies PageData,
    loadComponent: () =>
      import('@app/employeeArea/home/phone/health-professionals').then(
        (m) => m.HealthProfessionals,
      ),
  },
  {
    path: 'notifications',
    data: {
      phoneTitle: 'employeeArea.menu.message',
      phoneTab: 'message',
      phoneLinks: requestLinks,
    } satisfies PageData,
    // The tab and the links are those of the requests hub, which keeps both pages in one section.
    loadComponent: () =>
      import('@app/employeeArea/home/notifications/notification').then((m) => m.Notification),
  },
  {
    path: 'account',
    data: { phoneTitle: 'employeeArea.app.tabs.account', phoneTab: 'account' } satisfies PageData,
    // The back arrow of the pages made with accountData leads here.
    loadComponent: () => import('@app/employeeArea/home/phone/account').then((m) => m.Account),
  },
  {
    path: 'language',
    data: accountData('employeeArea.app.account.language'),
    loadComponent: () => import('@app/employeeArea/home/phone/language').then((m) => m.Language),
  },
  {
    path: 'about',
    data: accountData('employeeArea.app.account.about'),
    // This page is in turn the way back from the legal texts in the member area.
    loadComponent: () => import('@app/employeeArea/home/phone/about').then((m) => m.About),
  },
];
