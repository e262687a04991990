import type { Routes } from '@angular/router';
import { claimsRoutes } from './drh/claims.routes';
import { movementsRoutes } from './drh/movements.routes';
import { resourcesRoutes } from './drh/resources.routes';

export default [...resourcesRoutes, ...movementsRoutes, ...claimsRoutes] satisfies Routes;
