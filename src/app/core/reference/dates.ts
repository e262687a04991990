/** A day as the date picker holds it, months counted from 1. */
export interface PickedDay {
  year: number;
  month: number;
  day: number;
}

export type ReadFormat = 'DD/MM/YYYY' | 'DD.MM.YYYY' | 'DDMMYYYY';

export type WrittenFormat = 'YYYY-MM-DD' | 'DD-MM-YYYY' | 'MM-DD-YYYY' | 'DDMMYYYY';

export const pickedDay = (date: Date): PickedDay => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate(),
});

/** "YYYY-MM-DD" */
export function isoDay({ year, month, day }: PickedDay): string {
  return [year, month, day].map((part) => String(part).padStart(2, '0')).join('-');
}

/**
 * Local midnight of a written date, or false. Without a format the text is read as
 * "YYYY-MM-DD". A day or month out of range runs into the next month or year.
 */
export function convertInDateObject(
  text: string | null | undefined,
  format?: ReadFormat,
): Date | false {
  if (!text) return false;
  if (format === 'DDMMYYYY') return dateOf(text.slice(4, 8), text.slice(2, 4), text.slice(0, 2));
  if (format === 'DD.MM.YYYY') {
    const [day, month, year] = text.split('.');
    return dateOf(year, month, day);
  }
  const dayFirst = format === 'DD/MM/YYYY';
  const parts = text.split(dayFirst ? '/' : '-');
  if (parts.length !== 3) return false;
  const [year, month, day] = dayFirst ? parts.reverse() : parts;
  return dateOf(year, month, day);
}

/** "YYYY-MM-DD" as the management-system gateway wants it, or the empty text. */
export function getZephDate(
  value: Date | PickedDay | string | null | undefined,
  format?: ReadFormat,
): string {
  return convertDate(readDate(value, format), 'YYYY-MM-DD', '-');
}

/** The date in the order that the format names; the separator decides what stands between. */
export function convertDate(
  date: Date | string | false | null | undefined,
  format: WrittenFormat,
  separator: string,
): string {
  if (!isDate(date)) return '';
  const year = String(date.getFullYear());
  const month = String(date.getMonth() + 1).padStart(2, '0');
  const day = String(date.getDate()).padStart(2, '0');
  switch (format) {
    case 'DDMMYYYY':
      return day + month + year;
    case 'DD-MM-YYYY':
      return [day, month, year].join(separator);
    case 'MM-DD-YYYY':
      return [month, day, year].join(separator);
    default:
      return [year, month, day].join(separator);
  }
}

/** The date of milliseconds since 1970 or of an ISO text. */
export function toDate(value: Date | number | string): Date {
  // The platform reads a bare day as midnight in Greenwich, the day before for members overseas.
  const isBareDay = typeof value === 'string' && /^\d{4}-\d{2}-\d{2}$/.test(value);
  return (isBareDay && convertInDateObject(value)) || new Date(value);
}

/** "DD/MM/YYYY" of a date, of milliseconds since 1970 or of an ISO text. */
export const formatDate = (value: Date | number | string): string =>
  convertDate(toDate(value), 'DD-MM-YYYY', '/');

export function convertTimestampToDate(seconds: number | null | undefined): Date | '' {
  return seconds ? new Date(seconds * 1000) : '';
}

/** The date of a compact "YYYYMMDD" text when the calendar has it. */
export function transformDateStringTo(text: string | null | undefined): Date | 'invalid date' {
  const [, year, month, day] = /^(\d{4})(\d{2})(\d{2})$/.exec(text ?? '') ?? [];
  return calendarDate(year, month, day) || 'invalid date';
}

export function getYesterdayDate(today = new Date()): Date {
  const yesterday = new Date(today);
  yesterday.setDate(today.getDate() - 1);
  return yesterday;
}

/**
 * Whether the value is a date, or eight characters "DDMMYYYY" that the calendar has. Unless later
 * dates are allowed it must lie before today, and not before 1900.
 */
export function isValidDate(value: unknown, notFuture = true, today = new Date()): boolean {
  const text = String(value ?? '');
  const date =
    text.length === 8 ? calendarDate(text.slice(4), text.slice(2, 4), text.slice(0, 2)) : value;
  if (!isDate(date)) return false;
  return !notFuture || (date < getYesterdayDate(today) && date.getFullYear() >= 1900);
}

/** In whole years. */
export function ageOf(birthDate: Date, today = new Date()): number {
  const months = today.getMonth() - birthDate.getMonth();
  const beforeBirthday = months < 0 || (months === 0 && today.getDate() < birthDate.getDate());
  return today.getFullYear() - birthDate.getFullYear() - (beforeBirthday ? 1 : 0);
}

/** Of age from the eighteenth birthday on. */
export function isMajor(birthDate: Date | false | null | undefined, today = new Date()): boolean {
  return !!birthDate && ageOf(birthDate, today) >= 18;
}

function readDate(value: Date | PickedDay | string | null | undefined, format?: ReadFormat) {
  if (!value || value instanceof Date) return value;
  if (typeof value === 'string') return convertInDateObject(value, format);
  return value.year ? new Date(value.year, value.month - 1, value.day) : null;
}

function dateOf(year: string, month: string, day: string): Date {
  return new Date(parseInt(year, 10), parseInt(month, 10) - 1, parseInt(day, 10));
}

/** The date whose parts read back unchanged: 31 February has none. */
function calendarDate(year: string, month: string, day: string): Date | null {
  const date = dateOf(year, month, day);
  const exists =
    date.getFullYear() === Number(year) &&
    date.getMonth() + 1 === Number(month) &&
    date.getDate() === Number(day);
  return exists ? date : null;
}

function isDate(value: unknown): value is Date {
  return value instanceof Date && !Number.isNaN(value.getTime());
}
