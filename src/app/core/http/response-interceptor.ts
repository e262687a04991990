import {
  HttpErrorResponse,
  type HttpEvent,
  type HttpHandler,
  type HttpInterceptor,
  type HttpRequest,
} from '@angular/common/http';
import { DOCUMENT, Injectable, Injector, inject } from '@angular/core';
import { Router } from '@angular/router';
import { type Observable, tap } from 'rxjs';
import { ModalService } from '../modal/modal-service';
import { pathOf } from '../platform/path-of';
import { SessionRecord } from '../session/session-record';
import { UserService } from '../session/user-service';
import { QUIET } from './api-options';
import { serverErrorBody } from './server-error-body';
import { markExplained, markOutlived } from './was-explained';

const serverErrorTexts: Record<string, string> = {
  TECHNIQUE: 'TECHNIQUE',
  PARAMETRAGE_INCORRECT: 'PARAMETRAGE',
  RESSOURCE_EXTERNE: 'EXTERNE',
};

const clientErrors = [
  'NOT_FOUND',
  'WRONG_ARGUMENT',
  'MISSING_ARGUMENT',
  'BAD_FORMAT',
  'NO_OPEN_PENSION_SCHEME_FOUND',
  'UNPROCESSABLE_FILE',
];

/** Explains typed server errors and ends a refused session; the caller gets the failure as well. */
@Injectable()
export class ResponseInterceptor implements HttpInterceptor {
  private readonly buttonsModal = [
    { text: 'Ok', class: 'btn btn-primary button-positive', func: () => undefined },
  ];

  // The first translation load passes here while the services below are still being built.
  private readonly injector = inject(Injector);
  private readonly session = inject(SessionRecord);
  private readonly document = inject(DOCUMENT);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const { access_token } = this.session.readSession();
    const page = this.page();
    return next.handle(request).pipe(
      tap({
        error: (failure: unknown) => {
          if (!(failure instanceof HttpErrorResponse)) return;
          const isOver = access_token && access_token !== this.session.readSession().access_token;
          if (isOver) markOutlived(failure);
          // Once the page has been left, only its caller knows whether somebody still waits for the answer.
          else this.explain(failure, request.context.get(QUIET) || page !== this.page());
        },
      }),
    );
  }

  logout(expired = false): void {
    this.injector.get(UserService).logout();
    void this.injector.get(Router).navigateByUrl(expired ? '/login/session-expire' : '/login');
  }

  private page(): string {
    return pathOf(this.document.location.hash.slice(1));
  }

  private explain(failure: HttpErrorResponse, isQuiet: boolean): void {
    const { typeErreur = '', message } = serverErrorBody(failure);
    const isServerError = failure.status === 500;
    const hasExpired = typeof message === 'string' && message.includes('session est expirée');
    const endsSession = !isServerError && (typeErreur === 'UNAUTHORIZED' || hasExpired);
    const text = isServerError
      ? `errorType.${serverErrorTexts[typeErreur] ?? 'ELSE'}`
      : clientErrors.includes(typeErreur) && `TypeErreurClient.${typeErreur}`;

    if (endsSession) this.logout(hasExpired);
    if (text && !isQuiet) this.showModal(text);
    if (endsSession || (text && !isQuiet)) markExplained(failure);
  }

  private showModal(error: string): void {
    void this.injector.get(ModalService).showModal({
      modalTitle: `responseInterceptor.${error}.title`,
      modalContent: `responseInterceptor.${error}.template`,
      modalBtns: this.buttonsModal,
    });
  }
}
