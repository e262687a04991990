import { Injector, inject } from '@angular/core';
import { RedirectCommand, type ResolveFn, Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { catchError, from, map, of, switchMap } from 'rxjs';
import { pathOf } from '@app/core/platform/path-of';
import { LoaderService } from '@app/core/popup/loader-service';
import { SessionRecord } from '@app/core/session/session-record';
import { openEnrolment } from '@app/records/store/slices';
import { mayLeaveAlready } from './ask-before-leaving';

/**
 * For a step of the enrolment or the exemption, counted from 1: it opens with the enrolment as the back
 * office has it now, and for those alone whose turn it is, whichever way they came.
 */
export const stepResolver =
  (step: number): ResolveFn<unknown> =>
  ({ data, params }, { url }) => {
    const injector = inject(Injector);
    const router = inject(Router);
    const isHr = data['requiredAccountType'] === 'drh';
    const login: string = isHr ? params['adherentLogin'] : ownLogin();
    return inject(LoaderService).during(() =>
      // HR managers who enrol nobody never download it.
      from(import('@app/records/enrolment/step-opening')).pipe(
        switchMap(({ StepOpening }) =>
          injector.get(StepOpening).open(step, login, isHr, pathOf(url)),
        ),
        map((place) =>
          place ? new RedirectCommand(router.parseUrl(place), mayLeaveAlready) : true,
        ),
      ),
    );
  };

/**
 * For the pages after the last step, which open whatever comes of it. What is there already is not asked for:
 * the session of whoever has taken long to sign may be over.
 */
export const EndResolver: ResolveFn<unknown> = () => {
  const injector = inject(Injector);
  const login = ownLogin();
  const open = inject(Store).selectSignal(openEnrolment.select)().openEnrolment;
  if (open?.employeeId === login) return true;
  return inject(LoaderService).during(() =>
    from(import('@app/records/enrolment/membership-user-service')).pipe(
      switchMap(({ MembershipUserService }) => injector.get(MembershipUserService).getUser(login)),
      catchError(() => of(null)),
    ),
  );
};

const ownLogin = () => inject(SessionRecord).readSession().login ?? '';
