import { Location } from '@angular/common';
import { inject } from '@angular/core';
import { NavigationCancel, Router } from '@angular/router';
import { filter, take } from 'rxjs';

/**
 * For a guard whose answer keeps people on their page: Back then leads to the page before, as it did. The
 * router alone writes the present address over the one that was asked for, which after a press on Back is
 * that of the page before.
 */
export function stayInHistory(): void {
  const router = inject(Router);
  const location = inject(Location);
  const trigger = router.currentNavigation()?.trigger;
  if (!trigger) return;
  router.events
    .pipe(
      filter((event) => event instanceof NavigationCancel),
      take(1),
    )
    .subscribe(({ url }) => {
      if (trigger === 'imperative') return location.back();
      const present = location.path();
      location.replaceState(url);
      location.go(present);
    });
}
