/**
 * What services hand to screens: a failure is a result, not an exception. Without a type, the answer is
 * one that nobody reads.
 */
export type ServiceResult<Data = unknown> = ServiceSuccess<Data> | ServiceFailure;

export type ServiceSuccess<Data> = { success: true } & (unknown extends Data
  ? { data?: unknown }
  : { data: Data });

export interface ServiceFailure {
  success: false;
  /** What the server answered instead, or the failed request. */
  data?: unknown;
  error?: unknown;
  /** A text ready to show. */
  message?: string;
  statusCode?: number;
}

/** Folds a request into a result whose `data` is the answer, or the failure. */
export async function toServiceResult<Data>(
  request: Promise<Data>,
): Promise<{ success: true; data: Data } | ServiceFailure> {
  try {
    return { success: true, data: await request };
  } catch (failure) {
    return { success: false, data: failure };
  }
}
