import { DOCUMENT, Injectable, inject } from '@angular/core';
import {
  type ActivatedRouteSnapshot,
  type CanActivateChild,
  NavigationStart,
  Router,
  type UrlTree,
} from '@angular/router';
import { AuthentificationService, expiredPage } from '@app/core/session/authentification-service';
import { SessionRecord } from '@app/core/session/session-record';
import { LocalStorageService } from '@app/core/storage/local-storage-service';

/** Keeps each area for the account type that it is made for. */
@Injectable({ providedIn: 'root' })
export class AccountTypeGuard implements CanActivateChild {
  private readonly router = inject(Router);
  private readonly storage = inject(LocalStorageService);
  private readonly session = inject(SessionRecord);
  private readonly authentification = inject(AuthentificationService);
  private readonly document = inject(DOCUMENT);

  /** Back has come to a page of whoever was here before: that is no link to follow. */
  private isReturn = false;

  constructor() {
    this.router.events.subscribe((event) => {
      if (!(event instanceof NavigationStart)) return;
      this.isReturn = event.navigationTrigger === 'popstate' && event.restoredState !== null;
    });
  }

  canActivateChild(route: ActivatedRouteSnapshot): boolean | UrlTree {
    if (this.session.isLost()) {
      void this.authentification.stepAside();
      return false;
    }
    const isFor = this.storage.getData('accountType') === route.data['requiredAccountType'];
    if (isFor && this.session.enter()) return true;
    if (!this.isReturn) this.session.keepLink(this.document.location.hash.slice(1));
    // The login page itself would end what somebody is doing in another tab.
    return this.router.parseUrl(this.session.id() ? expiredPage : '/login');
  }
}
