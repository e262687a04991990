const resets: (() => void)[] = [];

/** Data that calls may change: kept while the server runs, made anew by `resetKept()`. */
export function kept<T>(create: () => T): { now: T } {
  const holder = { now: create() };
  resets.push(() => (holder.now = create()));
  return holder;
}

export function resetKept(): void {
  resets.forEach((reset) => reset());
}
