import type { Routes } from '@angular/router';
import { EmployeeArea } from '@app/employeeArea/employee-area';
import { notAvailableToMember as notAvailable } from './not-available-route';
import { ReimbursementsResolver } from './reimbursements-resolver';
import { UserResolver } from './user-resolver';
import { UserRightsResolver } from './user-rights-resolver';

const routes: Routes = [
  notAvailable('tableau-de-bord'),
  notAvailable('professionnels-de-sante'),
  {
    path: 'mes-remboursements',
    loadComponent: () => import('@app/employeeArea/refund/refund').then((m) => m.Refund),
  },
  {
    path: 'analyse-des-depenses',
    loadComponent: () => import('@app/employeeArea/expense/expense').then((m) => m.Expense),
  },
  {
    path: 'mes-decomptes',
    loadComponent: () => import('@app/employeeArea/decompte/decompte').then((m) => m.Decompte),
  },
  {
    path: 'mes-decomptes-pdf/:name',
    loadComponent: () =>
      import('@app/employeeArea/decompte/decompte-pdf').then((m) => m.DecomptePdf),
  },
  {
    path: 'mes-decomptes/:month',
    loadComponent: () => import('@app/employeeArea/decompte/decompte').then((m) => m.Decompte),
  },
  notAvailable('nos-conseils'),
  notAvailable('nos-conseils/:categorySlug'),
  notAvailable('nos-conseils/:categorySlug/:slug'),
  notAvailable('contact'),
  notAvailable('mes-informations'),
  notAvailable('mes-demandes'),
  notAvailable('mes-demandes/:slug'),
  notAvailable('mes-demandes/:slug/:secondSlug'),
  notAvailable('mes-demandes/:slug/:teletransmission/:firstname'),
  notAvailable('mes-documents'),
  notAvailable('account'),
  notAvailable('language'),
  notAvailable('about'),
  notAvailable('mes-parametres'),
  notAvailable('mes-beneficiaires'),
  notAvailable('offres'),
  notAvailable('offres-et-actualites'),
  notAvailable('offres/:slug'),
  notAvailable('pdf'),
  notAvailable('pdf/:slug'),
  notAvailable('link'),
  notAvailable('mon-identite'),
  notAvailable('edit-identite'),
  notAvailable('mes-services'),
  notAvailable('mes-services/:slug'),
  notAvailable('portability'),
  notAvailable('notifications'),
  notAvailable('faq'),
  notAvailable('terms'),
  notAvailable('data-protection'),
];

/** What the whole area needs before its first screen shows. */
export default [
  {
    path: '',
    component: EmployeeArea,
    resolve: {
      user: UserResolver,
      userRights: UserRightsResolver,
      reimbursements: ReimbursementsResolver,
    },
    children: routes,
  },
] satisfies Routes;
