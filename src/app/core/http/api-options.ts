import { HttpContext, HttpContextToken } from '@angular/common/http';

/** How a call differs from the usual one: JSON, with the session's token. */
export interface ApiOptions {
  /** Without the session: no token, no cookies. */
  open?: boolean;
  contentType?: string;
  /** Scheme word before the token. */
  authorization?: string;
  /** Sent in place of the session's token. */
  token?: string;
  /** Search text, sent as the address parameter `q`. */
  query?: string;
  /** For a call whose failure takes nothing from the page: no popup tells of it. */
  quiet?: boolean;
}

/** Read by the response interceptor. */
export const QUIET = new HttpContextToken(() => false);

export const JSON_UTF8 = 'application/json;charset=UTF-8';
export const FORM_URLENCODED = 'application/x-www-form-urlencoded;charset=UTF-8';
/** Leaves the header to the browser, which knows the boundary of a multipart body. */
export const NO_CONTENT_TYPE = 'undefined';

/**
 * Options of a back-office call. What differs travels as request parameters, which the request
 * interceptor turns into headers and takes out of the address.
 */
export function apiOptions({ open = false, quiet = false, ...options }: ApiOptions = {}) {
  const params = Object.fromEntries(
    Object.entries(options).filter((entry): entry is [string, string] => entry[1] !== undefined),
  );
  return { withCredentials: !open, params, context: new HttpContext().set(QUIET, quiet) };
}

/** The same, for callers that read the status as well. */
export function apiResponseOptions(options?: ApiOptions) {
  return { ...apiOptions(options), observe: 'response' as const };
}
