import { Injectable, inject } from '@angular/core';
import { RedirectCommand, type Resolve, Router } from '@angular/router';
import { type Observable, map } from 'rxjs';
import { EmployeeAreaUserService } from '../core/member/employee-area-user-service';

/** Puts the member into the store, before the screens read it there. */
@Injectable({ providedIn: 'root' })
export class UserResolver implements Resolve<unknown> {
  private readonly member = inject(EmployeeAreaUserService);
  private readonly router = inject(Router);

  resolve(): Observable<unknown> {
    return this.member
      .getUser()
      .pipe(
        map((load) => (load.user ? load : new RedirectCommand(this.router.parseUrl('/login')))),
      );
  }
}
