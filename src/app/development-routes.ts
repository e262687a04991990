/*
 * Lists four sample pages, or none where ngDevMode is false. Each page sits behind a dynamic
 * import inside the conditional, so a build that fixes ngDevMode to false can drop the pages along
 * with the branch.
 */
import type { Routes } from '@angular/router';

/** Pages for the people who build the application; a shipped build has none. */
export const developmentRoutes: Routes = ngDevMode
  ? [
      {
        path: 'samples',
        loadComponent: async () => (await import('@app/samples/samples')).Samples,
      },
      {
        path: 'samples/list-page',
        loadComponent: async () => (await import('@app/samples/list-page/people')).People,
      },
      {
        path: 'samples/form-page',
        loadComponent: async () => (await import('@app/samples/form-page/other-plan')).OtherPlan,
      },
      {
        path: 'samples/hr-page',
        loadComponent: async () => (await import('@app/samples/hr-page/people-table')).PeopleTable,
      },
    ]
  : [];
