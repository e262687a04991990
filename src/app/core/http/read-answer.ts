import type { ServiceFailure } from './service-result';

/** A call's answer as `read` understands it. One that cannot be read is a failure as well. */
export async function readAnswer<Answer, Data>(
  call: Promise<{ success: true; data: Answer } | ServiceFailure>,
  read: (answer: Answer) => Data,
): Promise<{ success: true; data: Data } | ServiceFailure> {
  const result = await call;
  if (!result.success) return result;
  try {
    return { success: true, data: read(result.data) };
  } catch (failure) {
    return { success: false, data: failure };
  }
}
