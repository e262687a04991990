import { Injectable, Injector, inject } from '@angular/core';
import {
  type ActivatedRouteSnapshot,
  RedirectCommand,
  type Resolve,
  Router,
} from '@angular/router';
import { type Observable, from, map, switchMap } from 'rxjs';
import { EmployeeAreaUserService } from '../core/member/employee-area-user-service';
import { SessionRecord } from '../core/session/session-record';

/** Puts the person whom an area is about into the store, before its screens read it there. */
@Injectable({ providedIn: 'root' })
export class UserResolver implements Resolve<unknown> {
  private readonly member = inject(EmployeeAreaUserService);
  private readonly session = inject(SessionRecord);
  private readonly injector = inject(Injector);
  private readonly router = inject(Router);

  resolve({ data, params }: ActivatedRouteSnapshot): Observable<unknown> {
    if (data['userType'] === 'membership') {
      return this.loadEnrolment(this.session.readSession().login ?? '');
    }
    if (data['requiredAccountType'] === 'drh') return this.loadEnrolment(params['adherentLogin']);
    return this.member
      .getUser()
      .pipe(
        map((load) => (load.user ? load : new RedirectCommand(this.router.parseUrl('/login')))),
      );
  }

  /** Members never download what only enrolments need. */
  private loadEnrolment(login: string): Observable<unknown> {
    return from(import('../membership/session/membership-user-service')).pipe(
      switchMap(({ MembershipUserService }) =>
        this.injector.get(MembershipUserService).getUser(login, true),
      ),
    );
  }
}
