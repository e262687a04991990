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
import { SessionOver } from '../core/http/session-over';
import { ErrorService } from '../core/popup/error-service';
import { isCodeMissing } from '../core/popup/missing-code';
import { reloadAtNextNavigation } from './reload-at-next-navigation';

const loginPage = '/login';

/** Says that the page could not be had. The screen stays, unless there is none yet. */
function afterFailedNavigation({ error, url }: NavigationError): RedirectCommand | undefined {
  const router = inject(Router);
  const isCall = error instanceof HttpErrorResponse;
  const isStart = !router.navigated && !url.startsWith(loginPage);
  if (!isCall) inject(ErrorHandler).handleError(error);
  inject(ErrorService).httpError(error);
  // The session has ended, and its end leads to a page of its own.
  if (error instanceof SessionOver || (isCall && error.status === 401)) return undefined;
  if (isStart) return new RedirectCommand(router.parseUrl(loginPage));
  if (isCodeMissing(error)) reloadAtNextNavigation();
  return undefined;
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
