import { Location } from '@angular/common';
import { HttpErrorResponse } from '@angular/common/http';
import { ErrorHandler, inject } from '@angular/core';
import {
  NavigationError,
  Router,
  withHashLocation,
  withInMemoryScrolling,
  withComponentInputBinding,
  withNavigationErrorHandler,
  withRouterConfig,
} from '@angular/router';
import { filter, take } from 'rxjs';
import { ErrorService } from '@app/core/popup/error-service';
import { isCodeMissing } from '@app/core/popup/missing-code';
import { reloadAtNextNavigation } from './reload-at-next-navigation';

/** Says that the page could not be had. The screen stays; where there is none yet, the start says it. */
function afterFailedNavigation({ error }: NavigationError): void {
  const router = inject(Router);
  const isCall = error instanceof HttpErrorResponse;
  if (!isCall) inject(ErrorHandler).handleError(error);
  // The end of a session leads to a page of its own.
  const endsSession = isCall && error.status === 401;
  if (router.navigated || endsSession) inject(ErrorService).httpError(error);
  else keepAddress(router);
  if (isCodeMissing(error)) reloadAtNextNavigation();
}

/** Without a page to stay on, the router goes back to an empty address, which a reload takes for the login page. */
function keepAddress(router: Router): void {
  const location = inject(Location);
  router.events
    .pipe(
      filter((event) => event instanceof NavigationError),
      take(1),
    )
    .subscribe(({ url }) => location.replaceState(url));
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
