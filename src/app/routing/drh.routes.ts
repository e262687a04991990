import { inject } from '@angular/core';
import { Router, type Routes } from '@angular/router';
import { expiredPage } from '@app/core/session/authentification-service';
import { CompanyRecord } from '@app/core/session/company-record';
import { DrhArea } from '@app/drh/drh-area';
import { claimsRoutes } from './drh/claims.routes';
import { movementsRoutes } from './drh/movements.routes';
import { resourcesRoutes } from './drh/resources.routes';

/**
 * Every HR page is about a company, which is chosen at the end of the sign-in. That may be under way in another tab:
 * the login page itself would end it.
 */
const hasCompany = () =>
  !!inject(CompanyRecord).readCompany() || inject(Router).parseUrl(expiredPage);

export default [
  {
    path: '',
    component: DrhArea,
    canActivate: [hasCompany],
    children: [...resourcesRoutes, ...movementsRoutes, ...claimsRoutes],
  },
] satisfies Routes;
