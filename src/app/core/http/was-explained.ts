const explained = new WeakSet<object>();

/** For whoever has told a failure, or ended the session for it, before the caller gets it. */
export function markExplained(failure: object): void {
  explained.add(failure);
}

/** Whether the person knows of the failure already: its caller then has nothing to tell. */
export function wasExplained(failure: unknown): boolean {
  return typeof failure === 'object' && failure !== null && explained.has(failure);
}
