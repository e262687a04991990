import { HttpErrorResponse } from '@angular/common/http';

/** Body of a failed back-office answer. */
export interface ServerErrorBody {
  typeErreur?: string;
  message?: string;
  code?: string;
  errorCode?: string;
}

/** The body when it is a record; a text, binary or missing body carries none of the fields. */
export function serverErrorBody(failure: unknown): ServerErrorBody {
  const body: unknown = failure instanceof HttpErrorResponse ? failure.error : null;
  return body && typeof body === 'object' ? body : {};
}
