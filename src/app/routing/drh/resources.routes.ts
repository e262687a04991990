import type { Routes } from '@angular/router';
import { notAvailable } from '../not-available-route';

/** The company's cover at a glance, and what HR managers read and look up. */
export const resourcesRoutes: Routes = [
  {
    path: 'tableau-de-bord',
    title: 'Dashboard',
    loadComponent: () => import('@app/drh/dashboard/rh-dashboard').then((m) => m.RhDashboard),
  },
  notAvailable('presentation', { title: 'Présentation' }),
  notAvailable('services', { title: 'Services +' }),
  notAvailable('services/:id', { title: 'Services +' }),
  notAvailable('documents', { title: 'Documents' }),
  notAvailable('contact'),
  {
    path: 'faq/salarie',
    title: 'FAQ Salarié',
    loadComponent: () => import('@app/employeeArea/profile/faq/faq').then((m) => m.Faq),
  },
  notAvailable('faq/rh', { title: 'FAQ DRH' }),
  notAvailable('liens', { title: 'Liens utiles' }),
  notAvailable('lexique', { title: 'Lexique' }),
  notAvailable('profil', { title: 'Profil' }),
  notAvailable('identifiant'),
];
