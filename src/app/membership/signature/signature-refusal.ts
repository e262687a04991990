const refusals: Record<string, 'phone' | 'signed'> = {
  'Error 34 : Phone number invalid': 'phone',
  'Error 76 : Cosignature event could not be cancelled, cosignature event is finished': 'signed',
};

/** What the signature service refuses for a reason that the person should know. */
export function signatureRefusal(failure: unknown): 'phone' | 'signed' | undefined {
  const { error } = (failure ?? {}) as { error?: { arguments?: string[] } | null };
  return refusals[error?.arguments?.[1] ?? ''];
}
