import type { Routes } from '@angular/router';

const decompte = () => import('@app/employeeArea/decompte/decompte').then((m) => m.Decompte);

/** Reimbursements, statements and spending. */
export const refundRoutes: Routes = [
  {
    path: 'mes-remboursements',
    loadComponent: () => import('@app/employeeArea/refund/refund').then((m) => m.Refund),
  },
  {
    path: 'analyse-des-depenses',
    loadComponent: () => import('@app/employeeArea/expense/expense').then((m) => m.Expense),
  },
  { path: 'mes-decomptes', loadComponent: decompte },
  { path: 'mes-decomptes/:month', loadComponent: decompte },
];

/** A statement that opens in a tab of its own. */
export const refundPdfRoutes: Routes = [
  {
    path: 'mes-decomptes-pdf/:name',
    loadComponent: () =>
      import('@app/employeeArea/decompte/decompte-pdf').then((m) => m.DecomptePdf),
  },
];
