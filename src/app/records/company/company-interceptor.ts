import type {
  HttpErrorResponse,
  HttpEvent,
  HttpHandler,
  HttpInterceptor,
  HttpRequest,
} from '@angular/common/http';
import { Injectable, Injector, inject } from '@angular/core';
import { type Observable, from, switchMap, throwError } from 'rxjs';
import { CALL } from '@app/core/http/back-office';
import { isOfSession } from '@app/core/http/is-of-session';
import type { ServiceResult } from '@app/core/http/service-result';
import { CompanyRecord } from '@app/core/session/company-record';
import { SessionRecord } from '@app/core/session/session-record';
import { DrhAuthentificationService } from './drh-authentification-service';
import type { DrhHierarchy } from './drh-hierarchy';

/**
 * Has the back office answer for the company that the page is about. It knows one for a whole session, the last
 * that it was told; so a page tells it again after another tab has worked for another company.
 */
@Injectable()
export class CompanyInterceptor implements HttpInterceptor {
  private readonly injector = inject(Injector);
  private readonly company = inject(CompanyRecord);
  private readonly session = inject(SessionRecord);
  private telling?: Promise<ServiceResult>;

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const company = this.company.readCompany<DrhHierarchy>();
    const isTold = !this.telling && this.session.readSession().toldCompany === company?.id;
    const needsNone = !company || request.context.get(CALL).choosesCompany;
    if (isTold || needsNone || !isOfSession(request)) return next.handle(request);

    this.telling ??= this.tell(company).finally(() => (this.telling = undefined));
    return from(this.telling).pipe(
      switchMap((told) =>
        told.success ? next.handle(request) : throwError(() => told.data as HttpErrorResponse),
      ),
    );
  }

  private tell({ id, nom, motcleHierarchie }: DrhHierarchy): Promise<ServiceResult> {
    const service = this.injector.get(DrhAuthentificationService);
    return service.setHierachyToBackoffice(id, nom, motcleHierarchie);
  }
}
