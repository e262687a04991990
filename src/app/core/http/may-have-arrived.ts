/** Whether a call that failed may have done its work: only a refusal says that it has not. */
export const mayHaveArrived = ({ status = 0 }: { status?: number }): boolean =>
  status < 400 || status >= 500;
