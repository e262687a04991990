import { Injector, inject } from '@angular/core';
import { RedirectCommand, type ResolveFn, Router } from '@angular/router';
import { type Observable, from, map, switchMap } from 'rxjs';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { SessionRecord } from '../core/session/session-record';

/** Puts the person whom an area is about into the store, before its screens read it there. */
export const UserResolver: ResolveFn<unknown> = ({ data, params }) => {
  if (data['userType'] === 'membership') {
    return loadEnrolment(inject(SessionRecord).readSession().login ?? '');
  }
  if (data['requiredAccountType'] === 'drh') return loadEnrolment(params['adherentLogin']);
  const toLogin = new RedirectCommand(inject(Router).parseUrl('/login'));
  return inject(EmployeeAreaUserService)
    .getUser()
    .pipe(map((load) => (load.user ? load : toLogin)));
};

/**
 * Without an enrolment in the answer no step can show, so the navigation fails. Members never download
 * what only enrolments need.
 */
function loadEnrolment(login: string): Observable<unknown> {
  const injector = inject(Injector);
  return from(import('@app/records/enrolment/membership-user-service')).pipe(
    switchMap(({ MembershipUserService }) =>
      injector.get(MembershipUserService).getUser(login, true),
    ),
    map((load) => {
      if (!load.success) throw new Error('The answer holds no enrolment');
      return load;
    }),
  );
}
