import { HttpClient, HttpContext, HttpContextToken, HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';

/** How a call differs from the usual one: JSON, with the session's token. */
export interface CallOptions {
  /** Search parameters of the address; one without a value is left out. */
  query?: Record<string, string | number | boolean | undefined>;
  /** Without the session: no token, no cookies. */
  open?: boolean;
  contentType?: string;
  /** Scheme word before the token. */
  authorization?: string;
  /** Sent in place of the session's token. */
  token?: string;
  /** Tells the back office for which company it is to answer. */
  choosesCompany?: boolean;
  /** What the answer is, if it is no JSON: a document or an export, or anything, where nobody reads it. */
  as?: 'text' | 'blob' | 'arraybuffer' | 'anything';
}

export const JSON_UTF8 = 'application/json;charset=UTF-8';
export const FORM_URLENCODED = 'application/x-www-form-urlencoded;charset=UTF-8';
/** Leaves the header to the browser, which knows the boundary of a multipart body. */
export const NO_CONTENT_TYPE = 'undefined';

/**
 * What has become of a call: its answer, or why there is none. A status of 0 is a broken line; one that was
 * broken before has let nothing out.
 */
export type Reply<Answer> =
  | { success: true; data: Answer; status: number }
  | { success: false; data: HttpErrorResponse; status: number; isUnsent?: boolean };

/**
 * After that long, in milliseconds, a call ends as a broken line does, and nobody waits for an answer any more. Gateways
 * give up after a minute, and have the first word.
 */
const longestAnswer = 120_000;
/** The same where files go or come: they take their time on a phone's line. */
const longestTransfer = 600_000;

/** Tells the interceptors how a call differs. */
export const CALL = new HttpContextToken<CallOptions>(() => ({}));

/**
 * The one way to call the back office, and to read the application's own files under `/assets`. A failure
 * is a result: nothing is said of it until whoever called hands it to `ErrorService`.
 */
@Injectable({ providedIn: 'root' })
export class BackOffice {
  private readonly http = inject(HttpClient);

  get<Answer = unknown>(path: string, options?: CallOptions): Promise<Reply<Answer>> {
    return this.send('GET', path, undefined, options);
  }

  post<Answer = unknown>(
    path: string,
    body: unknown,
    options?: CallOptions,
  ): Promise<Reply<Answer>> {
    return this.send('POST', path, body, options);
  }

  put<Answer = unknown>(
    path: string,
    body: unknown,
    options?: CallOptions,
  ): Promise<Reply<Answer>> {
    return this.send('PUT', path, body, options);
  }

  delete<Answer = unknown>(path: string, options?: CallOptions): Promise<Reply<Answer>> {
    return this.send('DELETE', path, undefined, options);
  }

  private async send<Answer>(
    method: string,
    path: string,
    body: unknown,
    options: CallOptions = {},
  ): Promise<Reply<Answer>> {
    const wasOffline = !navigator.onLine;
    const { as = 'json' } = options;
    const isDocument = as !== 'json' && as !== 'anything';
    try {
      const { body: data, status } = await firstValueFrom(
        this.http.request(method, path + search(options.query), {
          body,
          context: new HttpContext().set(CALL, options),
          withCredentials: !options.open,
          observe: 'response',
          responseType: (as === 'anything' ? 'text' : as) as 'json',
          timeout: isDocument || hasFiles(body) ? longestTransfer : longestAnswer,
        }),
      );
      return { success: true, data: data as Answer, status };
    } catch (failure) {
      if (failure instanceof HttpErrorResponse) {
        const { status } = failure;
        return { success: false, data: failure, status, isUnsent: wasOffline && !status };
      }
      throw failure;
    }
  }
}

/** A form's own record is a file too, a small one. */
function hasFiles(body: unknown): boolean {
  const parts = body instanceof FormData ? [...body.values()] : [];
  const sizes = parts.map((part) => (part instanceof File ? part.size : 0));
  return sizes.reduce((sum, size) => sum + size, 0) > 100_000;
}

function search(query: CallOptions['query'] = {}): string {
  const pairs = Object.entries(query).flatMap(([name, value]) =>
    value === undefined ? [] : `${name}=${encodeURIComponent(value)}`,
  );
  return pairs.length ? `?${pairs.join('&')}` : '';
}
