import type { Route } from '@angular/router';

type Options = Omit<Route, 'path'>;

/** An address that exists before its screen does. */
export function notAvailable(path: string, options: Options = {}): Route {
  return {
    path,
    loadComponent: () => import('../not-available/not-available').then((m) => m.NotAvailable),
    ...options,
  };
}
