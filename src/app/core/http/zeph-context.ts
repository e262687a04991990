/** Envelope of the management-system gateway's answers; "00" is its success. */
export interface ZephContext {
  status?: string;
  errorLabel?: string;
}

export interface ZephAnswer {
  context?: ZephContext;
}

export function isZephOk(body: ZephAnswer | null | undefined): boolean {
  return body?.context?.status === '00';
}

/** A refusal says so: an answer without the envelope is none. */
export function isZephRefusal(body: ZephAnswer | null | undefined): boolean {
  return !!body?.context?.status && !isZephOk(body);
}

/** The gateway's own text about what went wrong, from an answer or a failure's body. */
export function zephErrorLabel(body: unknown): string {
  return (body as ZephAnswer | null | undefined)?.context?.errorLabel ?? '';
}
