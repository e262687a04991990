import { Injector, inject } from '@angular/core';
import type { ResolveFn } from '@angular/router';
import { type Observable, from, map, switchMap } from 'rxjs';
import type { ServiceResult } from '@app/core/http/service-result';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { SessionRecord } from '../core/session/session-record';

/**
 * Puts the person whom an area is about into the store, before its screens read it there. None of them can
 * show without, so the navigation fails then.
 */
export const UserResolver: ResolveFn<unknown> = ({ data, params }) =>
  loadPerson(data['userType'], data['requiredAccountType'], params['adherentLogin']).pipe(
    map((load) => {
      if (!load.success) throw load.data;
      return load;
    }),
  );

function loadPerson(
  userType: string,
  accountType: string,
  employeeLogin: string,
): Observable<ServiceResult> {
  if (userType === 'membership') {
    return loadEnrolment(inject(SessionRecord).readSession().login ?? '');
  }
  if (accountType === 'drh') return loadEnrolment(employeeLogin);
  return inject(EmployeeAreaUserService).getUser();
}

/** Members never download what only enrolments need. */
function loadEnrolment(login: string): Observable<ServiceResult> {
  const injector = inject(Injector);
  return from(import('@app/records/enrolment/membership-user-service')).pipe(
    switchMap(({ MembershipUserService }) =>
      injector.get(MembershipUserService).getUser(login, true),
    ),
  );
}
