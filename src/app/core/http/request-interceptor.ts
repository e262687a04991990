import {
  type HttpEvent,
  type HttpHandler,
  HttpHeaders,
  type HttpInterceptor,
  type HttpRequest,
} from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { ENVIRONMENT } from '../configuration/environment';
import { SETTINGS } from '../configuration/settings';
import { SessionRecord } from '../session/session-record';
import { CALL, NO_CONTENT_TYPE } from './back-office';

/** Turns a bare path and a few options into a call to the back office. */
@Injectable()
export class RequestInterceptor implements HttpInterceptor {
  private readonly baseUrl = inject(ENVIRONMENT).soapBaseUrl;
  private readonly partnerNetworkMarker = inject(SETTINGS).partnerNetworkMarker;
  private readonly session = inject(SessionRecord);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    if (!this.isValidRequestForInterceptor(request.url)) return next.handle(request);

    const { open, contentType, authorization, token } = request.context.get(CALL);
    const type = contentType || 'application/json';
    let headers = new HttpHeaders();
    if (type !== NO_CONTENT_TYPE) headers = headers.set('Content-Type', type);
    if (!open || token) {
      const credentials = token || this.session.readSession().access_token || '';
      headers = headers.set('Authorization', `${authorization || 'Bearer'} ${credentials}`);
    }
    return next.handle(request.clone({ url: this.baseUrl + request.url, headers }));
  }

  /** The application's own files and the partner network's calls go out untouched. */
  isValidRequestForInterceptor(url: string): boolean {
    const [host = ''] = /^https?:\/\/[^/]+/.exec(url) ?? [];
    return !/^\/?assets\//.test(url) && !host.includes(this.partnerNetworkMarker);
  }
}
