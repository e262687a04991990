import { DOCUMENT, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { fromEvent } from 'rxjs';

/**
 * For the constructor of a page: the browser asks before a reload, or the end of its tab, loses what was not
 * sent. Whoever is on the way to another page has left this one already: `askBeforeLeaving` asks them, by what
 * this gives back.
 *
 *     readonly canDeactivate = askBeforeUnload(() => this.form.dirty);
 *
 * What `outlivesReload` is only lost when people sign out.
 */
export function askBeforeUnload(
  isUnsent: () => boolean,
  { outlivesReload = false } = {},
): () => boolean {
  const router = inject(Router);
  fromEvent(inject(DOCUMENT).defaultView!, 'beforeunload')
    .pipe(takeUntilDestroyed())
    .subscribe((event) => {
      // The browser's own event: that of `askBeforeSignOut` is none.
      if (outlivesReload && event.isTrusted) return;
      if (isUnsent() && !router.currentNavigation()) event.preventDefault();
    });
  return () => !isUnsent();
}

/** For a button that ends the session: whether people may go, after a question where the page would ask one. */
export function askBeforeSignOut(): () => boolean {
  const window = inject(DOCUMENT).defaultView!;
  const translate = inject(TranslateService);
  return () =>
    window.dispatchEvent(new Event('beforeunload', { cancelable: true })) ||
    window.confirm(translate.instant('signOut.unsent'));
}
