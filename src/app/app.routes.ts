/*
 * Maps addresses to screens: four guarded areas loaded on demand, then the public and development
 * pages, and the login page for the rest.
 */
import type { Route, Routes } from '@angular/router';
import type { AccountType } from './core/session/login-record';
import { developmentRoutes } from './development-routes';
import { AccountTypeGuard } from './routing/account-type-guard';
import { publicRoutes } from './routing/public.routes';

/** A guarded area, whose code is fetched when somebody enters it. */
function area(
  path: string,
  requiredAccountType: AccountType,
  loadScreens: () => Promise<{ default: Routes }>,
  options: Route = {},
): Route {
  // `path` and the guard override `options`, but `options.data` is spread last, so a
  // `requiredAccountType` in it would win over the argument.
  return {
    ...options,
    path,
    canActivateChild: [AccountTypeGuard],
    data: { requiredAccountType, ...options.data },
    // The redirect stands before the loaded screens, so the bare address of an area leads to the
    // login page whatever they contain.
    loadChildren: async () => [
      { path: '', pathMatch: 'full', redirectTo: '/login' },
      ...(await loadScreens()).default,
    ],
  };
}

/**
 * The first match wins, so `**` has to stay last.
 */
export const routes: Routes = [
  area('mon-espace', 'employee', () => import('./routing/employee-area.routes')),
  area('espace-adhesion', 'membership', () => import('./routing/membership.routes'), {
    data: { userType: 'membership' },
  }),
  area('dispense', 'membership', () => import('./routing/dispense.routes'), {
    data: { userType: 'membership' },
  }),
  area('mon-espace-drh', 'drh', () => import('./routing/drh.routes')),
  ...publicRoutes,
  ...developmentRoutes,
  { path: '**', redirectTo: '/login' },
];
