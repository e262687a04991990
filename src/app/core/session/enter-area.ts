import type { Router } from '@angular/router';

/** Opens a page of an area. The login page leaves the history then: Back to it would sign out. */
export function enterArea(router: Router, address: string): Promise<boolean> {
  return router.navigateByUrl(address, { replaceUrl: router.url.startsWith('/login') });
}
