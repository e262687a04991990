const explained = new WeakSet<object>();

/** For whoever has told a failure, or ended the session for it, before the caller gets it. */
export function markExplained(failure: object): void {
  explained.add(failure);
}

/** Whether the person knows of the failure already: its caller then has nothing to tell. */
export function wasExplained(failure: unknown): boolean {
  return typeof failure === 'object' && failure !== null && explained.has(failure);
}

const outlived = new WeakSet<object>();

/** For a failure that comes when whoever asked has signed out. Whoever is there now has nothing to hear. */
export function markOutlived(failure: object): void {
  outlived.add(failure);
  markExplained(failure);
}

/** Whether a failure is that of a former session, and says nothing about the present one. */
export function hasOutlivedSession(failure: unknown): boolean {
  return typeof failure === 'object' && failure !== null && outlived.has(failure);
}
