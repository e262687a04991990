import type { Routes } from '@angular/router';
import { notAvailableToMember as notAvailable } from '../not-available-route';

/** Contact and legal pages inside the member area. */
export const informationRoutes: Routes = [
  notAvailable('contact'),
  notAvailable('link'),
  notAvailable('terms'),
  notAvailable('data-protection'),
];
