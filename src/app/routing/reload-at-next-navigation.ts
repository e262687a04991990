import { DOCUMENT, Location } from '@angular/common';
import { inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { filter, take } from 'rxjs';

/**
 * Lets the next navigation load the whole application anew. Browsers don't fetch a script again that
 * they could not have, and a new release has other scripts.
 */
export function reloadAtNextNavigation(): void {
  const location = inject(Location);
  const { location: page } = inject(DOCUMENT);
  inject(Router)
    .events.pipe(
      filter((event) => event instanceof NavigationStart),
      take(1),
    )
    .subscribe(({ url }) => {
      if (location.path() !== url) location.go(url);
      page.reload();
    });
}
