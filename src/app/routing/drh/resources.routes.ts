/*
 * Gives the HR area its dashboard, contract, service, help and account pages, each downloaded when
 * it is first opened. The routes are spread into the children of the HR root route, whose guard
 * has made sure of a company, so they do not test for one themselves. The two account pages also
 * ask before they are left.
 */
import type { Routes } from '@angular/router';
import { askBeforeLeaving } from '../ask-before-leaving';

/**
 * The message differs from that of the movements pages, which is why this object is not shared
 * with them.
 */
const asksBeforeLeaving = {
  canDeactivate: [askBeforeLeaving('employeeArea.account.identity.leave')],
};

/** The company's cover at a glance, and what HR managers read and look up. */
export const resourcesRoutes: Routes = [
  {
    path: 'tableau-de-bord',
    title: 'Dashboard',
    loadComponent: () => import('@app/drh/dashboard/rh-dashboard').then((m) => m.RhDashboard),
  },
  {
    path: 'presentation',
    title: 'Présentation',
    loadComponent: () => import('@app/drh/contract/contrat').then((m) => m.Contrat),
  },
  {
    path: 'services',
    title: 'Services +',
    loadComponent: () => import('@app/drh/services/rh-services').then((m) => m.RhServices),
  },
  {
    path: 'services/:id',
    title: 'Services +',
    // A service has its own route, so going from the list to a service replaces the page, while
    // going from one id to another matches the same route again.
    loadComponent: () => import('@app/drh/services/service-details').then((m) => m.ServiceDetails),
  },
  {
    path: 'documents',
    title: 'Documents',
    loadComponent: () => import('@app/drh/contract/rh-documents').then((m) => m.RhDocuments),
  },
  {
    path: 'contact',
    loadComponent: () => import('@app/drh/help/contact/drh-contact').then((m) => m.DrhContact),
  },
  {
    path: 'faq/salarie',
    title: 'FAQ Salarié',
    // This is the page that members open at 'faq' in their own area, so a change to it shows in
    // both.
    loadComponent: () => import('@app/employeeArea/profile/faq/faq').then((m) => m.Faq),
  },
  {
    path: 'faq/rh',
    title: 'FAQ DRH',
    loadComponent: () => import('@app/drh/help/faq/drh-faq').then((m) => m.DrhFaq),
  },
  {
    path: 'liens',
    title: 'Liens utiles',
    loadComponent: () => import('@app/drh/help/links/rh-liens').then((m) => m.RhLiens),
  },
  {
    path: 'lexique',
    title: 'Lexique',
    loadComponent: () => import('@app/drh/help/glossary/rh-lexique').then((m) => m.RhLexique),
  },
  {
    path: 'profil',
    title: 'Profil',
    ...asksBeforeLeaving,
    loadComponent: () => import('@app/drh/account/account').then((m) => m.Account),
  },
  {
    path: 'identifiant',
    ...asksBeforeLeaving,
    // Shares one guard with 'profil' through the spread object.
    loadComponent: () =>
      import('@app/drh/account/account-identifiants').then((m) => m.AccountIdentifiants),
  },
];
