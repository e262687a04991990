import {
  HttpErrorResponse,
  type HttpEvent,
  type HttpHandler,
  type HttpInterceptor,
  type HttpRequest,
  HttpResponse,
} from '@angular/common/http';
import { Injectable, Injector, inject } from '@angular/core';
import { type Observable, catchError, tap, throwError } from 'rxjs';
import { AuthentificationService } from '../session/authentification-service';
import { SessionRecord } from '../session/session-record';
import { isOfSession } from './is-of-session';
import { serverErrorBody } from './server-error-body';
import { SessionOver } from './session-over';

/**
 * Lets calls out under the page's own session alone, ends one that the back office refuses, and keeps what
 * belongs to a former one from its callers.
 */
@Injectable()
export class ResponseInterceptor implements HttpInterceptor {
  // The first translation load passes here while the services below are still being built.
  private readonly injector = inject(Injector);
  private readonly session = inject(SessionRecord);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    if (!isOfSession(request)) return next.handle(request);

    if (!this.session.isOwn()) {
      void this.injector.get(AuthentificationService).stepAside();
      return throwError(() => new SessionOver({ url: request.url, status: 401 }));
    }
    const token = this.token();
    const person = this.session.id();
    // Somebody else may have signed in on the very page that has asked.
    const isTheirs = () => this.session.isOwn() && this.session.id() === person;
    return next.handle(request).pipe(
      tap((event) => {
        const isAnswer = event instanceof HttpResponse;
        if (isAnswer && !isTheirs()) throw new SessionOver({ url: event.url });
      }),
      catchError((failure: unknown) => {
        if (!(failure instanceof HttpErrorResponse)) throw failure;
        // A former token may be refused after its person has signed in again.
        const isFormer = token !== this.token();
        const isRefused = isFormer ? failure.status === 401 : this.endsSession(failure);
        if (isTheirs() && !isRefused) throw failure;
        throw new SessionOver(failure);
      }),
    );
  }

  private endsSession(failure: HttpErrorResponse): boolean {
    const { typeErreur, message } = serverErrorBody(failure);
    const hasExpired = typeof message === 'string' && message.includes('session est expirée');
    const isRefused = failure.status !== 500 && (typeErreur === 'UNAUTHORIZED' || hasExpired);
    if (!isRefused) return false;
    const authentification = this.injector.get(AuthentificationService);
    if (failure.status === 401 || hasExpired) authentification.expireSession();
    // Whoever lacks a right would come back to the same refusal.
    else authentification.clearSession();
    return true;
  }

  private token(): string | undefined {
    return this.session.readSession().access_token;
  }
}
