import { inject } from '@angular/core';
import { Router, type Routes } from '@angular/router';
import { NEVER } from 'rxjs';
import { CompanyRecord } from '@app/core/session/company-record';
import { DrhArea } from '@app/drh/drh-area';
import { DrhService } from '@app/records/company/drh-service';
import { claimsRoutes } from './drh/claims.routes';
import { movementsRoutes } from './drh/movements.routes';
import { resourcesRoutes } from './drh/resources.routes';

/** Every HR page is about a company, which is chosen at the end of the sign-in. */
const hasCompany = () => !!inject(CompanyRecord).readCompany() || inject(Router).parseUrl('/login');

/** Once another company was chosen, the browser loads the next page anew: its address is there already. */
const isOfSameCompany = () => {
  if (!inject(CompanyRecord).isOutdated()) return true;
  inject(DrhService).reload();
  return NEVER;
};

export default [
  {
    path: '',
    component: DrhArea,
    canActivate: [hasCompany],
    canActivateChild: [isOfSameCompany],
    children: [...resourcesRoutes, ...movementsRoutes, ...claimsRoutes],
  },
] satisfies Routes;
