import { type ActivatedRouteSnapshot, BaseRouteReuseStrategy } from '@angular/router';

const linkOf = ({ params, queryParams }: ActivatedRouteSnapshot) =>
  JSON.stringify({ ...params, ...queryParams });

/**
 * Makes the login page anew for a link that is opened over it, as the page reads its address once. The way
 * back to the plain address leaves it as it is.
 */
export class LoginLinkStrategy extends BaseRouteReuseStrategy {
  override shouldReuseRoute(
    future: ActivatedRouteSnapshot,
    current: ActivatedRouteSnapshot,
  ): boolean {
    if (!super.shouldReuseRoute(future, current)) return false;
    const link = linkOf(future);
    return !future.data['readsItsLink'] || link === '{}' || link === linkOf(current);
  }
}
