/**
 * Typed text as one segment of an address: what would change which address is called is encoded,
 * while letters, digits, "@", "." and "-" stay as they are.
 */
export function pathSegment(text: string): string {
  return encodeURIComponent(text).replace(/%40/g, '@');
}
