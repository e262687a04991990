import type { Route } from '@angular/router';

/** An address that exists before its screen does. */
export function notAvailable(path: string, options: Omit<Route, 'path'> = {}): Route {
  return {
    path,
    loadComponent: () => import('../not-available/not-available').then((m) => m.NotAvailable),
    ...options,
  };
}
