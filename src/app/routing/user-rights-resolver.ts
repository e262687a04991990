import { inject } from '@angular/core';
import type { ResolveFn } from '@angular/router';
import { Store } from '@ngrx/store';
import { map, of, switchMap } from 'rxjs';
import { EmployeeAreaUserService } from '../core/member/employee-area-user-service';
import { userRight } from '../core/store/slices';
import { LoginService } from '../login/login-service';

/** Puts the member's rights into the store. They are asked for by what the member load finds out. */
export const UserRightsResolver: ResolveFn<void> = () => {
  const loginService = inject(LoginService);
  const store = inject(Store);
  return inject(EmployeeAreaUserService)
    .getUser()
    .pipe(
      switchMap(({ user }) => (user ? loginService.getUserRights() : of(null))),
      map((rights) => {
        if (rights) store.dispatch(userRight.set(rights));
      }),
    );
};
