import { type Signal, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { type ActivatedRouteSnapshot, NavigationEnd, Router } from '@angular/router';
import { filter, map } from 'rxjs';

/** The router's address, as it changes. */
export function currentAddress(): Signal<string> {
  const router = inject(Router);
  return toSignal(
    router.events.pipe(
      filter((event) => event instanceof NavigationEnd),
      map(() => router.url),
    ),
    { initialValue: router.url },
  );
}

/** The page that is open, as its route describes it, for what stands outside the page. */
export function currentPage(): Signal<ActivatedRouteSnapshot> {
  const router = inject(Router);
  const address = currentAddress();
  return computed(() => {
    address();
    let page = router.routerState.snapshot.root;
    while (page.firstChild) page = page.firstChild;
    return page;
  });
}
