import type { AbstractControl } from '@angular/forms';
import { withoutHomeZero } from '@app/core/reference/phone-number';
import { fillSlotMask } from '../forms/fill-slot-mask';

const pairs = '__ __ __ __ __'.replaceAll('_', '\u00a0');

/**
 * A French number as it is typed, in pairs. It begins with 0: one that comes with +33, 0033 or 33 gets
 * it in their place, one without gets it in front. The field shows that 0 before anything is typed,
 * and most people type theirs as well. A number of another country keeps its +.
 */
export function groupFrenchPhone(text: string, caret = text.length, backspace = false) {
  const typed = withoutHomeZero(text);
  const signs = typed.replace(/[^\d+]/g, '');
  // What may become +33 or 0033 stays as it is.
  if (/^(0?\+3?|000?|0003)$/.test(signs)) return { text: signs, caret: signs.length };
  const foreign = /^(?:0?\+|000|00(?=[1-9]\d{9}))(?!33)(\d+)$/.exec(signs)?.[1];
  if (foreign) {
    const behind = typed.slice(caret).replace(/\D/g, '');
    return { text: `+${foreign}`, caret: foreign.length + 1 - behind.length };
  }
  const national = signs
    .replace(/^((0?\+|000|00(?=33\d{9}))33|0?33(?=[1-9]\d{8}$))0?/, '0')
    .replace(/^0+/, '0');
  if (national !== signs) return fillSlotMask(pairs, /\d/, national, national.length);
  return signs.startsWith('0')
    ? fillSlotMask(pairs, /\d/, typed, caret, backspace)
    : fillSlotMask(pairs, /\d/, `0${typed}`, caret + 1, backspace);
}

/** Groups what has just been typed into a field; the caret stays behind it. */
export function groupPhoneField(
  control: AbstractControl<string | null>,
  field: HTMLInputElement,
  event?: Event,
): void {
  const isBackspace = (event as InputEvent | undefined)?.inputType === 'deleteContentBackward';
  const { text, caret } = groupFrenchPhone(
    field.value,
    field.selectionStart ?? undefined,
    isBackspace,
  );
  control.setValue(text);
  field.setSelectionRange(caret, caret);
}
