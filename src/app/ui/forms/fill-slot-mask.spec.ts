/*
 * Checks how typed text and its caret are fitted into a grouped pattern. Each row is one string
 * with `|` at the caret and `_` for a no-break space, translated on the way in and back out.
 */
import { fillSlotMask } from './fill-slot-mask';

const number = '_ __ __ __ ___ ___ __'.replaceAll('_', '\u00a0');
/**
 * Each text needs its one `|`: without it, `after` is undefined and the call throws.
 */
const fit = (typed: string, backspace = false) => {
  const [before, after] = typed.split('|');
  const { text, caret } = fillSlotMask(
    number,
    /[0-9abAB]/,
    before.replaceAll('_', '\u00a0') + after.replaceAll('_', '\u00a0'),
    before.length,
    backspace,
  );
  return `${text.slice(0, caret)}|${text.slice(caret)}`.replaceAll('\u00a0', '_');
};

// After the backspace in "1 85|", the first empty place is index 5, so the caret goes behind the
// place before it, to 4.
it.each([
  ['|', false, '|_ __ __ __ ___ ___ __'],
  ['18505|', false, '1 85 05 |__ ___ ___ __'],
  ['185057800608436|', false, '1 85 05 78 006 084 36|'],
  ['1850578006084369|', false, '1 85 05 78 006 084 36|'],
  ['2A|', false, '2 A|_ __ __ ___ ___ __'],
  ['195062a004|', false, '1 95 06 2A 004 |___ __'],
  ['2x|', false, '2 |__ __ __ ___ ___ __'],
  // The separator before the caret was erased.
  ['1 85|__ __ ___ ___ __', true, '1 85| __ __ ___ ___ __'],
  ['|_ __ __ __ ___ ___ __', true, '|_ __ __ __ ___ ___ __'],
  // A digit typed in the middle pushes the others on.
  ['1 859| 05 __ ___ ___ __', false, '1 85 9|0 5_ ___ ___ __'],
])('%s (backspace %s) becomes %s', (typed, backspace, expected) => {
  expect(fit(typed, backspace)).toBe(expected);
});
