import { type Signal, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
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

/** A parameter of the page that is open, for what stands outside it. */
export function currentParam(name: string): Signal<string> {
  const router = inject(Router);
  const address = currentAddress();
  return computed(() => {
    address();
    let page = router.routerState.snapshot.root;
    while (page.firstChild) page = page.firstChild;
    return page.paramMap.get(name) ?? '';
  });
}
