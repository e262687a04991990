/*
 * Routes members to reimbursements, spending and statements, which form one section of the phone
 * frame. A month in the path is turned into a fragment on the statements page, and a single
 * statement as PDF is exported apart so that it opens without the frame.
 */
import { inject } from '@angular/core';
import { Router, type Routes } from '@angular/router';
import { refundLinks } from '@app/frame/employee-menu';
import type { PageData } from '@app/frame/page-data';

/**
 * One object for the three pages keeps the title, tab and links the same as the member moves among
 * them.
 */
const section: PageData = {
  phoneTitle: 'employeeArea.menu.refund',
  phoneTab: 'refund',
  phoneLinks: refundLinks,
};

/** Reimbursements, statements and spending. */
export const refundRoutes: Routes = [
  {
    path: 'mes-remboursements',
    data: section,
    loadComponent: () => import('@app/employeeArea/refund/refund').then((m) => m.Refund),
  },
  {
    path: 'analyse-des-depenses',
    data: section,
    loadComponent: () => import('@app/employeeArea/expense/expense').then((m) => m.Expense),
  },
  {
    path: 'mes-decomptes',
    data: section,
    loadComponent: () => import('@app/employeeArea/decompte/decompte').then((m) => m.Decompte),
  },
  // The page reads its month from the fragment.
  {
    path: 'mes-decomptes/:month',
    // The router calls this in an injection context, which lets inject work here. For example,
    // 'mes-decomptes/2-2026' becomes '/mon-espace/mes-decomptes#2-2026'.
    redirectTo: ({ params }) =>
      inject(Router).createUrlTree(['/mon-espace/mes-decomptes'], { fragment: params['month'] }),
  },
];

/** A statement that opens in a tab of its own. */
export const refundPdfRoutes: Routes = [
  {
    path: 'mes-decomptes-pdf/:name',
    // The member area's resolvers still run before this page, as its route is their child.
    loadComponent: () =>
      import('@app/employeeArea/decompte/decompte-pdf').then((m) => m.DecomptePdf),
  },
];
