/** Calendar dates travel as "YYYY-MM-DD" texts; the gateway writes some of them otherwise. */
export const isoDate = (date: Date): string =>
  [
    date.getFullYear(),
    String(date.getMonth() + 1).padStart(2, '0'),
    String(date.getDate()).padStart(2, '0'),
  ].join('-');

/** "2026-12-23" gives "23/12/2026" or, with another separator, "23.12.2026". */
export const frenchDate = (iso: string, separator = '/'): string =>
  iso.split('-').reverse().join(separator);

export const addDays = (date: Date, days: number): Date =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + days);

export const daysFromNow = (days: number): string => isoDate(addDays(new Date(), days));
