import type { Routes } from '@angular/router';
import { notAvailable } from './not-available-route';
import { UserResolver } from './user-resolver';

const resolve = { user: UserResolver };

const routes: Routes = [
  notAvailable('etape/ma-mutuelle', { resolve }),
  notAvailable('etape/mon-identite', { resolve }),
  notAvailable('etape/mes-beneficiaires', { resolve }),
  notAvailable('etape/mes-coordonnees-bancaires', { resolve }),
  notAvailable('etape/validation', { resolve }),
  notAvailable('yousign'),
  notAvailable('yousign-redirect/:isSuccess'),
  notAvailable('success'),
  notAvailable('cancel'),
  notAvailable('closed-hierarchy'),
];

export default routes;
