import type { Routes } from '@angular/router';
import { notAvailable } from './not-available-route';

const routes: Routes = [
  notAvailable('etape/ma-mutuelle'),
  notAvailable('etape/mon-identite'),
  notAvailable('etape/mes-beneficiaires'),
  notAvailable('etape/mes-coordonnees-bancaires'),
  notAvailable('etape/validation'),
  notAvailable('yousign'),
  notAvailable('yousign-redirect/:isSuccess'),
  notAvailable('success'),
  notAvailable('cancel'),
  notAvailable('closed-hierarchy'),
];

export default routes;
