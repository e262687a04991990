/*
 * Offers one sample page, imported when its route is opened.
 */
import type { Routes } from '@angular/router';

export const developmentRoutes: Routes = [
  {
    path: 'samples',
    loadComponent: async () => (await import('./shell/samples/samples')).Samples,
  },
];
