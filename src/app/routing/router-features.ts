import { HttpErrorResponse } from '@angular/common/http';
import { ErrorHandler, inject } from '@angular/core';
import {
  type NavigationError,
  Router,
  withHashLocation,
  withInMemoryScrolling,
  withComponentInputBinding,
  withNavigationErrorHandler,
  withRouterConfig,
} from '@angular/router';
import { ErrorService } from '../core/popup/error-service';
import { isCodeMissing } from '../core/popup/missing-code';
import { reloadAtNextNavigation } from './reload-at-next-navigation';

/** Says that the page could not be had. The screen stays; where there is none yet, the start says it. */
function afterFailedNavigation({ error }: NavigationError): void {
  const isCall = error instanceof HttpErrorResponse;
  if (!isCall) inject(ErrorHandler).handleError(error);
  // The end of a session leads to a page of its own.
  const endsSession = isCall && error.status === 401;
  if (inject(Router).navigated || endsSession) inject(ErrorService).httpError(error);
  if (isCodeMissing(error)) reloadAtNextNavigation();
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
