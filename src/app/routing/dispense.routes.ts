import type { Routes } from '@angular/router';
import { MembershipArea } from '@app/membership/membership-area';
import { signatureRoutes } from './membership-ends';
import { notAvailable } from './not-available-route';
import { UserResolver } from './user-resolver';

const resolve = { user: UserResolver };

export default [
  { path: '', component: MembershipArea, children: signatureRoutes },
  // They bring a frame of their own; their screens belong into the one above.
  notAvailable('mes-informations', { resolve }),
  notAvailable('validation', { resolve }),
  notAvailable('attestation'),
  notAvailable('confirmation/:isSuccess'),
] satisfies Routes;
