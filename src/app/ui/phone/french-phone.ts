import type { AbstractControl } from '@angular/forms';
import { isFromAbroad } from '@app/core/reference/phone-number';
import { fillSlotMask } from '../forms/fill-slot-mask';

const pairs = '__ __ __ __ __'.replaceAll('_', '\u00a0');

export const signsOf = (text: string | null | undefined) => (text ?? '').replace(/[^\d+]/g, '');

/** A whole number with +33, 0033 or 33, as it is dialled in France. */
export const withoutFrance = (text: string) =>
  text.replace(/^\D*(?:00)?33\D*0?\D*(?=[1-9](?:\D*\d){8}\D*$)/, '0');

/** A French number as it is typed, in pairs and with its 0. One from abroad, or with too many digits, stays as it is. */
export function groupFrenchPhone(text: string, caret = text.length, backspace = false) {
  const national = withoutFrance(text);
  if (national !== text) return fillSlotMask(pairs, /\d/, national, national.length);
  const digits = signsOf(text).replace(/^0?/, '0');
  if (isFromAbroad(text) || digits.length > 10) return { text: text.trim(), caret };
  return signsOf(text).startsWith('0')
    ? fillSlotMask(pairs, /\d/, text, caret, backspace)
    : fillSlotMask(pairs, /\d/, `0${text}`, caret + 1, backspace);
}

/** Groups what has just been typed into a field, or `typed` for all of it; the caret stays behind it. */
export function groupPhoneField(
  control: AbstractControl<string | null>,
  field: HTMLInputElement,
  event?: Partial<InputEvent>,
  typed?: string,
): void {
  const isBackspace = event?.inputType === 'deleteContentBackward';
  const { text, caret } = typed
    ? groupFrenchPhone(typed)
    : groupFrenchPhone(field.value, field.selectionStart!, isBackspace);
  control.setValue(text);
  field.setSelectionRange(caret, caret);
}
