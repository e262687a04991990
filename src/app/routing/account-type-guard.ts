import { DOCUMENT, Injectable, inject } from '@angular/core';
import {
  type ActivatedRouteSnapshot,
  type CanActivateChild,
  Router,
  type UrlTree,
} from '@angular/router';
import { LocalStorageService } from '../core/storage/local-storage-service';

/** Keeps each area for the account type that it is made for. */
@Injectable({ providedIn: 'root' })
export class AccountTypeGuard implements CanActivateChild {
  private readonly router = inject(Router);
  private readonly storage = inject(LocalStorageService);
  private readonly document = inject(DOCUMENT);

  canActivateChild(route: ActivatedRouteSnapshot): true | UrlTree {
    if (this.storage.getData('accountType') === route.data['requiredAccountType']) return true;
    this.storage.saveData('deepLink', this.document.location.href);
    return this.router.parseUrl('/login');
  }
}
