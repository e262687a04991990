import type { Reply } from './back-office';

/** What a service hands on of a `Reply`, for its caller to ask below. */
export interface FailedCall {
  status?: number;
  isUnsent?: boolean;
}

/**
 * Whether a call that failed may have done its work. It has not if it never left, or was refused: by a 503, too, with
 * which a server takes nothing on for the moment.
 */
export const mayHaveArrived = ({ status = 0, isUnsent }: FailedCall): boolean =>
  !isUnsent && status !== 503 && (status < 400 || status >= 500);

/**
 * For requests that nothing can look up: without an answer, people hear that it may have arrived, before they send it
 * a second time. The back office's own failures keep their words.
 */
export async function tellLostAnswer<Answer>(call: Promise<Reply<Answer>>) {
  const reply = await call;
  const isLost = !reply.success && reply.status !== 500 && mayHaveArrived(reply);
  return isLost ? { ...reply, message: 'error.mayHaveArrived' } : reply;
}
