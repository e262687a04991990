import { inject } from '@angular/core';
import { Router, type Routes } from '@angular/router';
import { DrhArea } from '@app/drh/drh-area';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { claimsRoutes } from './drh/claims.routes';
import { movementsRoutes } from './drh/movements.routes';
import { resourcesRoutes } from './drh/resources.routes';

/** Every HR page is about a company, which is chosen at the end of the sign-in. */
const hasCompany = () =>
  !!inject(DrhHierarchyService).getCurrentHierarchy() || inject(Router).parseUrl('/login');

export default [
  {
    path: '',
    component: DrhArea,
    canActivate: [hasCompany],
    children: [...resourcesRoutes, ...movementsRoutes, ...claimsRoutes],
  },
] satisfies Routes;
