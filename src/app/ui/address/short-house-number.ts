/** The post's short form, for a field of four places: "14 bis" is 14B. */
export function shortHouseNumber(text: string): string {
  return text
    .trim()
    .replace(
      /^(\d+) *(bis|ter|quater|[a-z])$/i,
      (_, number, suffix) => number + suffix[0].toUpperCase(),
    );
}
