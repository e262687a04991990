import type { HttpRequest } from '@angular/common/http';
import { CALL } from './back-office';

/** Whether the request interceptor has put the session's token there, and not one of the call's own or none. */
export function isOfSession(request: HttpRequest<unknown>): boolean {
  return request.headers.has('Authorization') && !request.context.get(CALL).token;
}
