import { roundTo } from './numbers';

/** "1 250", "1.250.000", and "1,25,000" as in India. */
const thousands = /^[1-9]\d{0,2}(?:([ .,'’])\d{3}(?:\1\d{3})*|(?:,\d\d)+,\d{3})$/;

/** Its sign and digits, with the currency before or behind: words such as "Rs." and "F CFA" on a bill alone. */
const written = (currency: string) =>
  new RegExp(`^${currency}([-−]?)${currency}([.,]?\\d[\\d.,'’ €]*?)([.,][-–]+)?${currency}$`, 'u');
const [atHome, onBill] = ['[€ ]*', String.raw`(?:[\p{L}\p{Cf}][./]*|[€ ])*`].map(written);

/**
 * The amount in a typed or pasted text, rounded to the cent unless told. There is none in a text that reads otherwise:
 * thousands have one mark between them, and cents another, which may be the currency's ("12€50"). A single mark before
 * three digits is one of thousands where the language has it for them, or on a bill of whichever country (`language` is
 * null), unless the currency has three decimals. In French "2,450" may be either, and is none.
 */
export function readAmount(text: string, language: string | null, decimals = 2): number | null {
  const signs = text.replace(/\s+/g, ' ').replace(/ ?(eur(os?)?|\p{Sc}) ?/giu, '€');
  const [, minus, amount = ''] = (language ? atHome : onBill).exec(signs) ?? [];
  const [, before = amount, mark = '', cents = ''] = /^(.*)([.,€])(\d*)$/.exec(amount) ?? [];
  const groupMarks = { en: ',', fr: '.' }[language ?? ''] ?? '.,';
  const isWhole = thousands.test(amount) && (decimals < 3 || before.includes(mark));
  const isEither = isWhole && !before.includes(mark) && !groupMarks.includes(mark);
  const isRead =
    isWhole || /^\d*$/.test(before) || (!before.includes(mark) && thousands.test(before));
  if (!amount || !isRead || isEither) return null;
  const [euros, rest] = isWhole ? [amount, ''] : [before, cents];
  const size = roundTo(decimals, Number(`${euros.replace(/\D/g, '')}.${rest}`));
  return minus ? 0 - size : size;
}
