/** What services hand to screens: a failure is a result, not an exception. */
export interface ServiceResult<Data = unknown> {
  success: boolean;
  data?: Data;
  error?: unknown;
  /** A text ready to show. */
  message?: string;
  statusCode?: number;
}

/** Folds a request into a result whose `data` is the answer, or the failure. */
export async function toServiceResult<Data>(
  request: Promise<Data>,
): Promise<{ success: true; data: Data } | { success: false; data: unknown }> {
  try {
    return { success: true, data: await request };
  } catch (failure) {
    return { success: false, data: failure };
  }
}
