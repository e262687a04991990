import { type ActivatedRouteSnapshot, BaseRouteReuseStrategy } from '@angular/router';

const linkOf = ({ params, queryParams }: ActivatedRouteSnapshot) =>
  JSON.stringify({ ...params, ...queryParams });

/**
 * Makes a page anew for another link that is opened over it, where the page reads its address once: what was
 * typed for one person would go out for the next. The way back to a plain address leaves the page as it is.
 */
export class LinkStrategy extends BaseRouteReuseStrategy {
  override shouldReuseRoute(
    future: ActivatedRouteSnapshot,
    current: ActivatedRouteSnapshot,
  ): boolean {
    if (!super.shouldReuseRoute(future, current)) return false;
    const link = linkOf(future);
    return !future.data['readsItsLink'] || link === '{}' || link === linkOf(current);
  }
}
