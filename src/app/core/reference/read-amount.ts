import { roundTo } from './numbers';

/**
 * The amount in a typed or pasted text, rounded to the cent unless told. Either mark may stand before the
 * decimals, and so may the currency ("12€50"). A mark that comes twice groups thousands. So does one before three
 * digits, for cents are never three: the one that the language has for it, or either on a bill of whichever country,
 * where `language` is null. A salary may be taken back ("-20"). Two amounts ("45+30") are none.
 */
export function readAmount(text: string, language: string | null, decimals = 2): number | null {
  if (/\d(\D*[-−+*×/]|[^\d\p{L}]*x(?!\p{L}))\D*\d/iu.test(text)) return null;
  const groupMarks = { en: ',', fr: '.' }[language ?? ''] ?? '.,';
  const signs = text
    .replace(/(\d)\s*[\p{Sc}\p{L}]+\s*(?=\d)/u, '$1¤')
    // With the points of "Rs. 500" and "S/. 500".
    .replace(/\p{L}[\p{L}\p{Cf}./]*/gu, '')
    .replace(/[^\d.,¤]/g, '');
  const [, whole = signs, mark = '', rest = ''] = /^(.*)([.,¤])(\d*)$/.exec(signs) ?? [];
  const isThousand = groupMarks.includes(mark) && /^[1-9]\d{0,2}$/.test(whole) && rest.length === 3;
  const isGrouping = whole.includes(mark) || (isThousand && decimals < 3);
  const digits = whole.replace(/\D/g, '') + (isGrouping ? '' : '.') + rest;
  if (!/\d/.test(digits)) return null;
  const amount = roundTo(decimals, Number(digits));
  return /^\D*[-−]/.test(text) ? 0 - amount : amount;
}
