import { DOCUMENT, inject } from '@angular/core';
import { Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { UserService } from '../core/session/user-service';
import { sessionEnded } from '../core/store/session-ended';

/**
 * All tabs share one session. When another one ends it, or somebody else begins to sign in there, this page
 * leaves at once, for one that touches nothing of what has come since.
 */
export function followOtherTabs(): void {
  const [users, router, store] = [inject(UserService), inject(Router), inject(Store)];
  inject(DOCUMENT).defaultView!.addEventListener('storage', ({ key }) => {
    // The end of a session empties the whole storage, which has no key.
    if (key !== null || !users.isInArea()) return;
    store.dispatch(sessionEnded());
    void router.navigateByUrl('/login/session-expire');
  });
}
