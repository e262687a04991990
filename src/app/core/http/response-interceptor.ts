import {
  HttpErrorResponse,
  type HttpEvent,
  type HttpHandler,
  type HttpInterceptor,
  type HttpRequest,
  HttpResponse,
} from '@angular/common/http';
import { Injectable, Injector, inject } from '@angular/core';
import { type Observable, catchError, tap } from 'rxjs';
import { AuthentificationService } from '../session/authentification-service';
import { SessionRecord } from '../session/session-record';
import { CALL } from './back-office';
import { serverErrorBody } from './server-error-body';
import { SessionOver } from './session-over';

/** Ends a session that the back office refuses, and keeps what belongs to a former one from its callers. */
@Injectable()
export class ResponseInterceptor implements HttpInterceptor {
  // The first translation load passes here while the services below are still being built.
  private readonly injector = inject(Injector);
  private readonly session = inject(SessionRecord);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    // The request interceptor has put the session's token there, or one of the call's own.
    const isOfSession = request.headers.has('Authorization') && !request.context.get(CALL).token;
    if (!isOfSession) return next.handle(request);

    const token = this.token();
    const isOver = () => !token || token !== this.token();
    return next.handle(request).pipe(
      tap((event) => {
        if (event instanceof HttpResponse && isOver()) throw new SessionOver({ url: event.url });
      }),
      catchError((failure: unknown) => {
        if (!(failure instanceof HttpErrorResponse)) throw failure;
        if (!isOver() && !this.endsSession(failure)) throw failure;
        throw new SessionOver(failure);
      }),
    );
  }

  private endsSession(failure: HttpErrorResponse): boolean {
    const { typeErreur, message } = serverErrorBody(failure);
    const hasExpired = typeof message === 'string' && message.includes('session est expirée');
    const isRefused = failure.status !== 500 && (typeErreur === 'UNAUTHORIZED' || hasExpired);
    if (isRefused) this.injector.get(AuthentificationService).clearSession(hasExpired);
    return isRefused;
  }

  private token(): string | undefined {
    return this.session.readSession().access_token;
  }
}
