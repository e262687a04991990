export function isValue<T>(value: T | null | undefined): value is T {
  return value !== null && value !== undefined;
}

/** The first element that is a value, or null. */
export function coalesce<T>(list: readonly (T | null | undefined)[]): T | null {
  return list.find(isValue) ?? null;
}

/** The back office writes yes as true, "true", 1 or "1". */
export function isTrue(value: unknown): boolean {
  return ['true', '1'].includes(String(value).toLowerCase());
}

/** The same for no, for what counts as a yes unless it says no. */
export function isFalse(value: unknown): boolean {
  return ['false', '0', 'n', ''].includes(String(value ?? '').toLowerCase());
}

/** Whether the list holds the value; an empty value, zero included, is in no list. */
export function inArray(value: unknown, list: readonly unknown[] | null | undefined): boolean {
  return !!value && !!list?.includes(value);
}
