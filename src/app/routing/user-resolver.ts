import { inject } from '@angular/core';
import type { ResolveFn } from '@angular/router';
import { map } from 'rxjs';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';

/**
 * Puts the member into the store, before the screens read it there. None of them can show without, so the
 * navigation fails then.
 */
export const UserResolver: ResolveFn<unknown> = () =>
  inject(EmployeeAreaUserService)
    .getUser()
    .pipe(
      map((load) => {
        if (!load.success) throw load.data;
        return load;
      }),
    );
