import { inject } from '@angular/core';
import { Router, type Routes } from '@angular/router';
import { CompanyRecord } from '@app/core/session/company-record';
import { DrhArea } from '@app/drh/drh-area';
import { claimsRoutes } from './drh/claims.routes';
import { movementsRoutes } from './drh/movements.routes';
import { resourcesRoutes } from './drh/resources.routes';

/** Every HR page is about a company, which is chosen at the end of the sign-in. */
const hasCompany = () => !!inject(CompanyRecord).readCompany() || inject(Router).parseUrl('/login');

export default [
  {
    path: '',
    component: DrhArea,
    canActivate: [hasCompany],
    children: [...resourcesRoutes, ...movementsRoutes, ...claimsRoutes],
  },
] satisfies Routes;
