import { DOCUMENT, DestroyRef, inject } from '@angular/core';

/**
 * Marks the page's root for as long as the calling component stands, for styles outside of it. In their
 * place, `:root:has(quorvane-…)` would search the whole page at every change.
 */
export function rootClass(name: string): void {
  const { classList } = inject(DOCUMENT).documentElement;
  classList.add(name);
  inject(DestroyRef).onDestroy(() => classList.remove(name));
}
