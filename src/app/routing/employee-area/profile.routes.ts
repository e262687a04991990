/*
 * Routes members to their contract, personal data, documents and settings. Most of these pages
 * hang below the phone's account page and take their title, tab and way back from accountData.
 * Viewing and editing the identity are two routes to one component, told apart by isEditing.
 */
import type { Data, Routes } from '@angular/router';
import type { PageData } from '@app/frame/page-data';
import { askBeforeLeaving } from '../ask-before-leaving';
import { accountData } from './account-data';

/**
 * Moving between viewing and editing changes the route, so the component is built anew and reads
 * isEditing afresh.
 */
const identity = () =>
  import('@app/employeeArea/profile/identity/identity').then((m) => m.Identity);
/**
 * The edit route spreads this first and then sets its own phoneBack, so its arrow leads to the
 * identity page; in the other order the account page would win.
 */
const identityData = accountData('employeeArea.submenu.identity.identity');

/** The member's contract, data and documents. */
export const profileRoutes: Routes = [
  {
    path: 'mes-informations',
    data: { phoneTitle: 'employeeArea.submenu.identity.mutuelle' } satisfies PageData,
    loadComponent: () =>
      import('@app/employeeArea/profile/contract/mutuelle').then((m) => m.Mutuelle),
  },
  {
    path: 'mes-documents',
    data: accountData('employeeArea.submenu.identity.documents'),
    loadComponent: () =>
      import('@app/employeeArea/profile/documents/documents').then((m) => m.Documents),
  },
  {
    path: 'mes-parametres',
    data: accountData('employeeArea.submenu.identity.settings'),
    loadComponent: () =>
      import('@app/employeeArea/profile/settings/settings').then((m) => m.Settings),
  },
  {
    path: 'mes-beneficiaires',
    data: accountData('employeeArea.submenu.identity.beneficiary'),
    loadComponent: () =>
      import('@app/employeeArea/profile/beneficiaries/beneficiary').then((m) => m.Beneficiary),
  },
  {
    path: 'mon-identite',
    data: { isEditing: false, ...identityData },
    loadComponent: identity,
  },
  {
    path: 'edit-identite',
    data: {
      isEditing: true,
      ...identityData,
      phoneBack: '/mon-espace/mon-identite',
      litEntry: '/mon-espace/mon-identite',
    } satisfies PageData & Data,
    canDeactivate: [askBeforeLeaving('employeeArea.account.identity.leave')],
    loadComponent: identity,
  },
  {
    path: 'portability',
    data: { phoneTitle: 'Portabilité', phoneTab: 'portability' } satisfies PageData,
    loadComponent: () =>
      import('@app/employeeArea/profile/portability/portability').then((m) => m.Portability),
  },
  {
    path: 'faq',
    data: { phoneTitle: 'employeeArea.appMobile.title.faq' } satisfies PageData,
    // HR managers open the same component at 'faq/salarie'.
    loadComponent: () => import('@app/employeeArea/profile/faq/faq').then((m) => m.Faq),
  },
];
