import {
  type HttpEvent,
  type HttpHandler,
  type HttpInterceptor,
  HttpHeaders,
  HttpParams,
  type HttpRequest,
} from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { ENVIRONMENT } from '../configuration/environment';
import { SETTINGS } from '../configuration/settings';
import { SessionRecord } from '../session/session-record';
import { NO_CONTENT_TYPE } from './api-options';

/** Turns a bare path and a few options into a call to the back office. */
@Injectable()
export class RequestInterceptor implements HttpInterceptor {
  private readonly baseUrl = inject(ENVIRONMENT).soapBaseUrl;
  private readonly partnerNetworkMarker = inject(SETTINGS).partnerNetworkMarker;
  private readonly session = inject(SessionRecord);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    if (!this.isValidRequestForInterceptor(request.url)) return next.handle(request);

    const option = (name: string) => request.params.get(name);
    const contentType = option('contentType') || 'application/json';
    const token = option('token');
    const query = option('query');

    let headers = new HttpHeaders();
    if (contentType !== NO_CONTENT_TYPE) headers = headers.set('Content-Type', contentType);
    if (request.withCredentials || token) {
      const scheme = option('authorization') || 'Bearer';
      const credentials = token || this.session.readSession().access_token || '';
      headers = headers.set('Authorization', `${scheme} ${credentials}`);
    }
    return next.handle(
      request.clone({
        url: this.baseUrl + request.url,
        headers,
        params: query === null ? new HttpParams() : new HttpParams({ fromObject: { q: query } }),
      }),
    );
  }

  /** The application's own files and the partner network's calls go out untouched. */
  isValidRequestForInterceptor(url: string): boolean {
    const [host = ''] = /^https?:\/\/[^/]+/.exec(url) ?? [];
    return !/^\/?assets\//.test(url) && !host.includes(this.partnerNetworkMarker);
  }
}
