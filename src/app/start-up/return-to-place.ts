import { NavigationStart, type Router, Scroll } from '@angular/router';

/**
 * The router takes whoever goes back to where they had left the page, at once: too early for a page that
 * is short until its data have come. So its growth is followed until the place is there, or somebody does
 * something.
 */
export function returnToPlace(router: Router, { body, defaultView }: Document): void {
  const window = defaultView!;
  let growth: ResizeObserver | undefined;
  const stop = () => growth?.disconnect();
  for (const event of ['pointerdown', 'wheel', 'keydown']) {
    window.addEventListener(event, stop, { passive: true });
  }
  router.events.subscribe((event) => {
    if (event instanceof NavigationStart) stop();
    if (!(event instanceof Scroll) || !event.position) return;
    const [, top] = event.position;
    growth = new ResizeObserver(() => {
      window.scrollTo({ top, behavior: 'instant' });
      if (window.scrollY > top - 1) stop();
    });
    growth.observe(body);
  });
}
