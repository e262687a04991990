import type { Routes } from '@angular/router';
import { notAvailable } from './not-available-route';

const routes: Routes = [
  notAvailable('mes-informations'),
  notAvailable('validation'),
  notAvailable('attestation'),
  notAvailable('yousign'),
  notAvailable('yousign-redirect/:isSuccess'),
  notAvailable('confirmation/:isSuccess'),
];

export default routes;
