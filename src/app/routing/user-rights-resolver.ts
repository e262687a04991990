import { inject } from '@angular/core';
import type { ResolveFn } from '@angular/router';
import { Store } from '@ngrx/store';
import { map, of, switchMap } from 'rxjs';
import { LoginService } from '@app/records/login/login-service';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { userRight } from '@app/records/store/slices';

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
