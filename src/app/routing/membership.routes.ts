/*
 * Puts the steps, the signature and the ends of a member's enrolment under one pathless parent,
 * MembershipArea.
 */
import type { Routes } from '@angular/router';
import { MembershipArea } from '@app/membership/membership-area';
import { membershipEndRoutes, signatureRoutes } from './membership-ends';
import { memberStepRoutes } from './membership-steps';

/**
 * 5 is the step number of 'validation'.
 */
export default [
  {
    path: '',
    component: MembershipArea,
    children: [...memberStepRoutes, ...signatureRoutes(5), ...membershipEndRoutes],
  },
] satisfies Routes;
