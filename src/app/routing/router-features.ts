import { HttpErrorResponse } from '@angular/common/http';
import { ErrorHandler, inject } from '@angular/core';
import {
  type NavigationError,
  RedirectCommand,
  Router,
  withHashLocation,
  withInMemoryScrolling,
  withComponentInputBinding,
  withNavigationErrorHandler,
  withRouterConfig,
} from '@angular/router';

const loginPage = '/login';

/** Failed calls have told the user; the screen stays, unless there is none yet. */
function afterFailedNavigation({ error, url }: NavigationError): RedirectCommand | undefined {
  const router = inject(Router);
  if (!(error instanceof HttpErrorResponse)) inject(ErrorHandler).handleError(error);
  const isStart = !router.navigated && !url.startsWith(loginPage);
  return isStart ? new RedirectCommand(router.parseUrl(loginPage)) : undefined;
}

export const routerFeatures = [
  withHashLocation(),
  // A screen reads the parameters of its address from inputs of their names.
  withComponentInputBinding(),
  // A new page starts at its top, a former one where it was left.
  withInMemoryScrolling({ scrollPositionRestoration: 'enabled' }),
  withRouterConfig({
    // The session checks read the address, so it has to change before guards and resolvers run.
    urlUpdateStrategy: 'eager',
    // An area says once which account it is for; the guard looks for it at every screen.
    paramsInheritanceStrategy: 'always',
    resolveNavigationPromiseOnError: true,
  }),
  withNavigationErrorHandler(afterFailedNavigation),
];
