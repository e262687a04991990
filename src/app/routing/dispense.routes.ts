import type { Routes } from '@angular/router';
import { notAvailable } from './not-available-route';
import { UserResolver } from './user-resolver';

const resolve = { user: UserResolver };

const routes: Routes = [
  notAvailable('mes-informations', { resolve }),
  notAvailable('validation', { resolve }),
  notAvailable('attestation'),
  notAvailable('yousign'),
  notAvailable('yousign-redirect/:isSuccess'),
  notAvailable('confirmation/:isSuccess'),
];

export default routes;
