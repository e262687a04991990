import { Injectable, inject } from '@angular/core';
import type { Resolve } from '@angular/router';
import { Store } from '@ngrx/store';
import { type Observable, map, of, switchMap } from 'rxjs';
import { EmployeeAreaUserService } from '../core/member/employee-area-user-service';
import { userRight } from '../core/store/slices';
import { LoginService } from '../login/login-service';

/** Puts the member's rights into the store. They are asked for by what the member load finds out. */
@Injectable({ providedIn: 'root' })
export class UserRightsResolver implements Resolve<void> {
  private readonly member = inject(EmployeeAreaUserService);
  private readonly loginService = inject(LoginService);
  private readonly store = inject(Store);

  resolve(): Observable<void> {
    return this.member.getUser().pipe(
      switchMap(({ user }) => (user ? this.loginService.getUserRights() : of(null))),
      map((rights) => {
        if (rights) this.store.dispatch(userRight.set(rights));
      }),
    );
  }
}
