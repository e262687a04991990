import { type Router, RoutesRecognized } from '@angular/router';

/**
 * Has a page's code fetched while its area's data come: the router itself asks for one after the other.
 * A failure is for the router to meet again, which then says so.
 */
export function fetchCodeWithData(router: Router): void {
  router.events.subscribe((event) => {
    if (!(event instanceof RoutesRecognized)) return;
    let page = event.state.root;
    while (page.firstChild) page = page.firstChild;
    const code = page.routeConfig?.loadComponent?.();
    if (code instanceof Promise) code.catch(() => undefined);
  });
}
