import { isoDay } from '@app/core/reference/dates';

const partSizes = [2, 2, 4];

/**
 * Puts the slashes into a date while it is typed. Where a part is full, a digit typed into it takes
 * the place of the next one, so that a correction moves nothing else.
 */
export function maskDate(typed: string, caret = typed.length): { text: string; caret: number } {
  // The year of "2026-11-15" got a slash before its dash came.
  const text = typed.replace(/^(\d\d)\/(1[3-9]|[2-9]\d)-/, '$1$2-');
  if (/^\s*\d{4}\D/.test(text)) {
    const whole = /^\s*\d+\D\d+\D\d\d/.test(text) ? putDayFirst(text) : text;
    return { text: whole, caret: whole.length };
  }

  const before = signsOf(typed.slice(0, caret));
  const head = fill(before);
  const part = countSlashes(head);
  const behind = signsOf(typed.slice(caret))
    .split('/')
    .slice(part - countSlashes(before));
  const typedPart = head.slice(head.lastIndexOf('/') + 1);
  // A slash typed in front of one that is there already.
  if (!typedPart && !behind[0]) behind.shift();
  const [rest = '', ...others] = behind.slice(0, partSizes.length - part);
  const excess = Math.max(0, typedPart.length + rest.length - partSizes[part]);
  return { text: [head + rest.slice(excess), ...others].join('/'), caret: head.length };
}

/** Masks what has just been typed into a field; the caret stays behind it. */
export function maskDateField(field: HTMLInputElement, event: Event): void {
  // While somebody erases, a slash put back could never be removed.
  if ((event as InputEvent).inputType?.startsWith('delete')) return;
  const { text, caret } = maskDate(field.value, field.selectionStart ?? undefined);
  if (text === field.value) return;
  field.value = text;
  field.setSelectionRange(caret, caret);
}

/** Turns "2026-11-15" round; any other text stays. */
export function putDayFirst(text: string): string {
  return text.replace(/^\s*(\d{4})\D(\d{1,2})\D(\d{1,2}).*$/, '$3/$2/$1');
}

/** "YYYY-MM-DD" of a masked date; a text that is no whole date stays. */
export function toIsoDay(text: string): string {
  const [, day, month, year] = /^(\d{1,2})\/(\d{1,2})\/(\d{4})$/.exec(text)?.map(Number) ?? [];
  return year ? isoDay({ year, month, day }) : text;
}

function signsOf(text: string): string {
  return text.replace(/[^\d/.\-\s]/g, '').replace(/\D+/g, '/');
}

function fill(signs: string): string {
  const [, day = '', dayEnd = '', month = '', monthEnd = '', year = ''] =
    /^\/?(\d{1,2})(\/?)(\d{0,2})(\/?)(\d{0,4})/.exec(signs) ?? [];
  return day + (dayEnd || (month && '/')) + month + (monthEnd || (year && '/')) + year;
}

const countSlashes = (text: string) => text.split('/').length - 1;
