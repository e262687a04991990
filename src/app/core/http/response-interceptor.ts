import {
  HttpErrorResponse,
  type HttpEvent,
  type HttpHandler,
  type HttpInterceptor,
  type HttpRequest,
} from '@angular/common/http';
import { Injectable, Injector, inject } from '@angular/core';
import { Router } from '@angular/router';
import { type Observable, tap } from 'rxjs';
import { ModalService } from '../modal/modal-service';
import { UserService } from '../session/user-service';
import { serverErrorBody } from './server-error-body';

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

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    return next.handle(request).pipe(tap({ error: (failure: unknown) => this.explain(failure) }));
  }

  logout(expired = false): void {
    this.injector.get(UserService).logout();
    void this.injector.get(Router).navigateByUrl(expired ? '/login/session-expire' : '/login');
  }

  private explain(failure: unknown): void {
    const { typeErreur = '', message } = serverErrorBody(failure);
    if (failure instanceof HttpErrorResponse && failure.status === 500) {
      this.showModal(`errorType.${serverErrorTexts[typeErreur] ?? 'ELSE'}`);
      return;
    }
    if (typeErreur === 'UNAUTHORIZED') this.logout();
    else if (clientErrors.includes(typeErreur)) this.showModal(`TypeErreurClient.${typeErreur}`);
    if (typeof message === 'string' && message.includes('session est expirée')) this.logout(true);
  }

  private showModal(error: string): void {
    void this.injector.get(ModalService).showModal({
      modalTitle: `responseInterceptor.${error}.title`,
      modalContent: `responseInterceptor.${error}.template`,
      modalBtns: this.buttonsModal,
    });
  }
}
