import type { ValidationErrors } from '@angular/forms';
import { isoDay } from '@app/core/reference/dates';

/**
 * Puts the slashes behind what is typed at the end of a date, or pasted. In its middle people write as they like:
 * nothing that stands there goes by itself.
 */
export function maskDate(typed: string, caret = typed.length): { text: string; caret: number } {
  const [before, after] = [typed.slice(0, caret), typed.slice(caret)];
  if (!after) {
    const text = addSlashes(before);
    return { text, caret: text.length };
  }
  const head = before.replace(/[.\-\s]/g, '/').replace(/[^\d/]/g, '');
  // A slash typed in front of the one that stands there.
  const rest = /\d[/.\-\s]$/.test(before) ? after.replace(/^\//, '') : after;
  return { text: head + rest, caret: head.length };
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

/** Turns "2026/11/15" round; any other text stays. */
export function putDayFirst(text: string): string {
  return text.replace(/^(\d{4})\D(\d{1,2})\D(\d{1,2})$/, '$3/$2/$1');
}

/** "YYYY-MM-DD" of a date as people write it; a text that is no whole date stays. */
export function toIsoDay(text: string): string {
  const [, day, month, year] =
    /^(\d{1,2})\/(\d{1,2})\/(\d{4})$/.exec(putDayFirst(text))?.map(Number) ?? [];
  return year ? isoDay({ year, month, day }) : text;
}

/** Why a text that names no day is refused: the calendar lacks it, or it is no whole date. */
export const noDay = (text: string): ValidationErrors =>
  /^[1-9]\d{3}-/.test(toIsoDay(text)) ? { unknownDay: true } : { date: true };

function addSlashes(text: string): string {
  return (
    text
      // The year of "2026-11-15" got a slash before its dash came.
      .replace(/^(\d\d)\/(1[3-9]|[2-9]\d)-/, '$1$2-')
      // The time behind a copied day.
      .replace(/T.*/, '')
      .replace(/[^\d/.\-\s]/g, '')
      .replace(/\D+/g, '/')
      .replace(/^\//, '')
      .replace(/^(\d+\/\d+\/\d+)\/$/, '$1')
      .replace(/^(\d\d)(?=\d)(?!\d\d\/)/, '$1/')
      .replace(/^(\d\d?\/\d\d)(?=\d)/, '$1/')
      .replace(/^(\d{4})\/(\d\d?)\/(\d\d)$/, '$3/$2/$1')
  );
}
