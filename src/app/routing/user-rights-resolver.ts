import { inject } from '@angular/core';
import type { ResolveFn } from '@angular/router';
import { Store } from '@ngrx/store';
import { map, of, switchMap } from 'rxjs';
import { ErrorService } from '@app/core/popup/error-service';
import { LoginService } from '@app/records/login/login-service';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { userRight } from '@app/records/store/slices';

/**
 * Puts the member's rights into the store. They are asked for by what the member load finds out. The area
 * opens without them, but lacks what they open.
 */
export const UserRightsResolver: ResolveFn<void> = () => {
  const loginService = inject(LoginService);
  const store = inject(Store);
  const errors = inject(ErrorService);
  const member = inject(EmployeeAreaUserService);
  const regime = member.getRegime();
  return member.getUser().pipe(
    switchMap(({ user }) => (user ? loginService.getUserRights(regime) : of(null))),
    map((rights) => {
      if (!rights) return;
      errors.isDone(rights);
      store.dispatch(userRight.set(rights));
    }),
  );
};
