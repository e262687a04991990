/*
 * Leads HR managers from the medical cost lists to the pages that change or remove an employee,
 * enrol one or end the contract. The pages named here are lazy imports, and the loaders that
 * several addresses share stand above the table. An address hands its page the subject as
 * parameters: a hash, a number or a login.
 */
import type { Routes } from '@angular/router';
import type { PageData } from '@app/frame/page-data';
import { askBeforeLeaving } from '../ask-before-leaving';
import { hrStepRoutes } from '../membership-steps';

/**
 * Both lists are this page; the route data tells them apart, as 'frais/2' sets opened to
 * 'Dispenses'.
 */
const lists = () => import('@app/drh/movements/lists/frais').then((m) => m.Frais);
const modification = () =>
  import('@app/drh/movements/modification/modification').then((m) => m.Modification);
const radiation = () => import('@app/drh/movements/radiation/radiation').then((m) => m.Radiation);

/**
 * The guard is made once, when the module loads, and the routes that spread this object share it
 * together with its message.
 */
const asksBeforeLeaving = {
  canDeactivate: [askBeforeLeaving('employeeArea.message.leaveRequest')],
};

/** Employees who join, leave or change, and the end of the company's contract. */
export const movementsRoutes: Routes = [
  {
    path: 'frais',
    title: 'Liste frais médicaux',
    loadComponent: lists,
  },
  // The dashboard leads to the exemptions.
  {
    path: 'frais/2',
    title: 'Liste frais médicaux',
    data: { opened: 'Dispenses' },
    loadComponent: lists,
  },
  {
    path: 'frais/fiche-salarie/:employeeId',
    title: 'Fiche salarié',
    loadComponent: () =>
      import('@app/drh/movements/sheet/employee-sheet').then((m) => m.EmployeeSheet),
  },
  { path: 'frais/modification', title: 'Modification', loadComponent: modification },
  {
    path: 'frais/modification/:searchHash',
    ...asksBeforeLeaving,
    loadComponent: modification,
  },
  {
    path: 'frais/modification-par-numSS/:routeName/:socialSecurityNumber',
    loadComponent: modification,
  },
  { path: 'frais/radiation', title: 'Radiation', loadComponent: radiation },
  { path: 'frais/radiation/:searchHash', ...asksBeforeLeaving, loadComponent: radiation },
  {
    path: 'frais/radiation-par-numSS/:routeName/:socialSecurityNumber',
    title: 'Radiation par num SS',
    loadComponent: radiation,
  },
  {
    path: 'pre-adhesion',
    title: 'Pré-adhésion',
    data: { litEntry: '/mon-espace-drh/frais' } satisfies PageData,
    ...asksBeforeLeaving,
    // The address is not under 'frais', so litEntry names the menu entry to light.
    loadComponent: () => import('@app/drh/enrolment/preadhesion').then((m) => m.Preadhesion),
  },
  {
    path: 'adhesion/:adherentLogin',
    title: 'Adhésion',
    data: { readsItsLink: true },
    // With nothing after the login, the empty child below matches first and ends the search. With
    // a step, its pathMatch 'full' fails and hrStepRoutes are tried.
    loadComponent: () => import('@app/membership/adhesion/adhesion').then((m) => m.Adhesion),
    children: [{ path: '', pathMatch: 'full', children: [] }, ...hrStepRoutes],
  },
  {
    path: 'resiliation',
    ...asksBeforeLeaving,
    loadComponent: () => import('@app/drh/termination/rh-resiliation').then((m) => m.RhResiliation),
  },
];
