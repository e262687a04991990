import { roundTo } from './numbers';

/**
 * The amount in a typed text, rounded to the cent unless told. Either mark may stand before the decimals:
 * a number field drops the comma in many browsers, and makes 1250 of "12,50". A mark that comes twice
 * groups thousands, as does an English comma before three digits. A salary may be taken back ("-20").
 */
export function readAmount(text: string, language: string, decimals = 2): number | null {
  const marks = text.replace(/[^\d.,]/g, '');
  const isGrouping = (mark: string) =>
    marks.indexOf(mark) < marks.lastIndexOf(mark) ||
    (mark === ',' && language === 'en' && /,\d{3}$/.test(marks));
  const digits = marks
    .replace(/[.,]/g, (mark) => (isGrouping(mark) ? '' : mark))
    .replace(/[.,](?=.*[.,])/g, '')
    .replace(',', '.');
  if (!/\d/.test(digits)) return null;
  const amount = roundTo(decimals, Number(digits));
  return /^\D*[-−]/.test(text) ? 0 - amount : amount;
}
