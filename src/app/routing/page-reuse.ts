import { Injectable, Injector, inject } from '@angular/core';
import {
  type ActivatedRouteSnapshot,
  BaseRouteReuseStrategy,
  type DetachedRouteHandle,
  NavigationEnd,
  Router,
  destroyDetachedRouteHandle,
} from '@angular/router';
import { ActionsSubject } from '@ngrx/store';
import { filter, take } from 'rxjs';
import { UserService } from '@app/core/session/user-service';
import { sessionEnded } from '@app/core/store/session-ended';

const linkOf = ({ params, queryParams }: ActivatedRouteSnapshot) =>
  JSON.stringify({ ...params, ...queryParams });

/** Decides when a page is made anew, and when it is the one that was there before. */
@Injectable({ providedIn: 'root' })
export class PageReuse extends BaseRouteReuseStrategy {
  private readonly injector = inject(Injector);
  private aside?: { route: ActivatedRouteSnapshot; page?: DetachedRouteHandle };

  constructor() {
    super();
    inject(ActionsSubject)
      .pipe(filter(({ type }) => type === sessionEnded.type))
      .subscribe(() => this.drop());
  }

  /**
   * Has the page that is being left wait with what was typed there. It comes back if it is the next one that
   * opens in an area.
   */
  putAside(route: ActivatedRouteSnapshot): void {
    this.drop();
    this.aside = { route };
    this.injector
      .get(Router)
      .events.pipe(
        filter((event) => event instanceof NavigationEnd),
        filter(() => this.injector.get(UserService).isInArea()),
        take(1),
      )
      .subscribe(() => this.drop());
  }

  /**
   * Where a page reads its address once, another link that is opened over it makes the page anew: what was typed
   * for one person would go out for the next. The way back to a plain address leaves the page as it is.
   */
  override shouldReuseRoute(
    future: ActivatedRouteSnapshot,
    current: ActivatedRouteSnapshot,
  ): boolean {
    if (!super.shouldReuseRoute(future, current)) return false;
    const link = linkOf(future);
    return !future.data['readsItsLink'] || link === '{}' || link === linkOf(current);
  }

  override shouldDetach({ routeConfig }: ActivatedRouteSnapshot): boolean {
    return !!this.aside && !this.aside.page && this.aside.route.routeConfig === routeConfig;
  }

  override store(_route: ActivatedRouteSnapshot, page: DetachedRouteHandle | null): void {
    if (page && this.aside) this.aside.page = page;
    else this.aside = undefined;
  }

  override shouldAttach(route: ActivatedRouteSnapshot): boolean {
    return !!this.retrieve(route);
  }

  override retrieve(route: ActivatedRouteSnapshot): DetachedRouteHandle | null {
    const { aside } = this;
    const isSame =
      aside?.route.routeConfig === route.routeConfig && linkOf(aside!.route) === linkOf(route);
    return (isSame && aside?.page) || null;
  }

  private drop(): void {
    const { aside } = this;
    this.aside = undefined;
    if (aside?.page) destroyDetachedRouteHandle(aside.page);
  }
}
