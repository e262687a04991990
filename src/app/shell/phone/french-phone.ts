import { fillSlotMask } from '../forms/fill-slot-mask';

const pairs = '__ __ __ __ __'.replaceAll('_', '\u00a0');

/**
 * A French number as it is typed, in pairs. It begins with 0: one that comes with +33 or 0033 gets
 * it in their place, one without gets it in front.
 */
export function groupFrenchPhone(typed: string, caret = typed.length, backspace = false) {
  const signs = typed.replace(/[^\d+]/g, '');
  // A "+" typed into the field is the beginning of +33.
  if (/^0?\+3?$/.test(signs)) return { text: signs, caret: signs.length };
  const national = signs.replace(/^(0?\+|00)33(0?)/, '0');
  if (national !== signs) return fillSlotMask(pairs, /\d/, national, national.length);
  return signs.startsWith('0')
    ? fillSlotMask(pairs, /\d/, typed, caret, backspace)
    : fillSlotMask(pairs, /\d/, `0${typed}`, caret + 1, backspace);
}
