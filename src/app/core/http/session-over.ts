import { HttpErrorResponse } from '@angular/common/http';

/**
 * What a call ends with once its session is over, refused just now or left before: it says nothing about
 * whoever is there now, and nobody waits to hear of it.
 */
export class SessionOver extends HttpErrorResponse {
  constructor({ error, headers, status, statusText, url }: Partial<HttpErrorResponse> = {}) {
    super({ error, headers, status, statusText, url: url ?? undefined });
  }
}
