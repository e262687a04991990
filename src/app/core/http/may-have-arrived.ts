import type { Reply } from './back-office';

/** Whether a call that failed may have done its work: only a refusal says that it has not. */
export const mayHaveArrived = ({ status = 0 }: { status?: number }): boolean =>
  status < 400 || status >= 500;

/**
 * For requests that nothing can look up: without an answer, people hear that it may have arrived, before they send it
 * a second time. The back office's own failures keep their words.
 */
export async function tellLostAnswer<Answer>(call: Promise<Reply<Answer>>) {
  const reply = await call;
  const isLost = !reply.success && reply.status !== 500 && mayHaveArrived(reply);
  return isLost ? { ...reply, message: 'error.mayHaveArrived' } : reply;
}
