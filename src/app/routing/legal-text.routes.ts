/*
 * Defines the two legal pages once and lets two frames use them. On the web legalTextsOnWeb puts
 * them in the visitors' frame; in the phone app its canMatch fails, and the router goes on to the
 * member area's own routes for them.
 */
import { inject } from '@angular/core';
import type { Route } from '@angular/router';
import { PlatformService } from '@app/core/platform/platform-service';
import type { PageData } from '@app/frame/page-data';

/**
 * The member area mounts this same object and adds the way back from a parent route.
 */
export const termsRoute: Route = {
  path: 'terms',
  data: { phoneTitle: 'footer.extra.terms' } satisfies PageData,
  loadComponent: () => import('@app/public/terms/terms').then((m) => m.Terms),
};

export const dataProtectionRoute: Route = {
  path: 'data-protection',
  data: { phoneTitle: 'footer.personal.data' } satisfies PageData,
  loadComponent: () =>
    import('@app/public/data-protection/data-protection').then((m) => m.DataProtection),
};

export const publicArea = () => import('@app/public/public-area').then((m) => m.PublicArea);

/** On the web, the legal texts have the visitors' frame at every address. */
export const legalTextsOnWeb: Route = {
  path: '',
  canMatch: [() => !inject(PlatformService).isAppMobile()],
  loadComponent: publicArea,
  children: [termsRoute, dataProtectionRoute],
};
