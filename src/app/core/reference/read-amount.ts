import { roundTo } from './numbers';

/**
 * The amount in a typed or pasted text, rounded to the cent unless told. Either mark may stand before the
 * decimals, and so may the euro sign ("12€50"). A mark that comes twice groups thousands, as does the one that
 * the language has for it before three digits: cents are never three. A salary may be taken back ("-20").
 */
export function readAmount(text: string, language: string, decimals = 2): number | null {
  const [decimalMark, groupMark] = language === 'en' ? '.,' : ',.';
  const signs = text
    .replace(/[^\d.,€]/g, '')
    .replace(/(\d)€(?=\d)/, `$1${decimalMark}`)
    .replaceAll('€', '');
  const [, whole = signs, mark = '', rest = ''] = /^(.*)([.,])(\d*)$/.exec(signs) ?? [];
  const isThousand = mark === groupMark && /^[1-9]\d{0,2}$/.test(whole) && rest.length === 3;
  const isGrouping = whole.includes(mark) || (isThousand && decimals < 3);
  const digits = whole.replace(/\D/g, '') + (isGrouping ? '' : '.') + rest;
  if (!/\d/.test(digits)) return null;
  const amount = roundTo(decimals, Number(digits));
  return /^\D*[-−]/.test(text) ? 0 - amount : amount;
}
