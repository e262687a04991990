/*
 * Assembles the member area under one route without a component, whose resolvers run before a
 * first screen shows. Below it, documents open without a frame, legal texts on the web get the
 * visitors' frame, and the other pages show inside EmployeeArea.
 */
import type { Routes } from '@angular/router';
import { EmployeeArea } from '@app/employeeArea/employee-area';
import { contentPdfRoutes, contentRoutes } from './employee-area/content.routes';
import { homeRoutes } from './employee-area/home.routes';
import { informationRoutes } from './employee-area/information.routes';
import { profileRoutes } from './employee-area/profile.routes';
import { refundPdfRoutes, refundRoutes } from './employee-area/refund.routes';
import { requestsRoutes } from './employee-area/requests.routes';
import { legalTextsOnWeb } from './legal-text.routes';
import { ReimbursementsResolver } from './reimbursements-resolver';
import { UserResolver } from './user-resolver';
import { UserRightsResolver } from './user-rights-resolver';

/** What the whole area needs before its first screen shows. */
const resolve = {
  user: UserResolver,
  userRights: UserRightsResolver,
  reimbursements: ReimbursementsResolver,
};

/**
 * The legal texts are among these too; they are reached here when legalTextsOnWeb declines to
 * match.
 */
const framedPages = [
  ...homeRoutes,
  ...contentRoutes,
  ...refundRoutes,
  ...requestsRoutes,
  ...profileRoutes,
  ...informationRoutes,
];

/**
 * The router takes the first child that matches, so legalTextsOnWeb has to come before the framed
 * pages.
 */
export default [
  {
    path: '',
    resolve,
    children: [
      ...refundPdfRoutes,
      ...contentPdfRoutes,
      legalTextsOnWeb,
      { path: '', component: EmployeeArea, children: framedPages },
    ],
  },
] satisfies Routes;
