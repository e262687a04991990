import type { ValidatorFn } from '@angular/forms';
import { failure } from '@app/core/reference/failure';

const signs = String.raw`!@#$%^&*()[\]{}\-_+~:'<>,./?|` + '`';
const sign = new RegExp(`[${signs}]`);
const otherCharacter = new RegExp(`[^A-Za-z0-9${signs}]`);

/** What a new password has, row by row of the checklist beside its field. */
export interface PasswordChecklist {
  verifyMinimum: boolean;
  verifyMaximum: boolean;
  verifyMajuscule: boolean;
  verifyMinuscule: boolean;
  verifyChiffre: boolean;
  verifySpecial: boolean;
}

export function checkNewPassword(text: string): PasswordChecklist {
  return {
    verifyMinimum: text.length >= 8,
    // Nothing typed yet is no password of the right length.
    verifyMaximum: text.length > 0 && text.length <= 10,
    verifyMajuscule: /[A-Z]/.test(text),
    verifyMinuscule: /[a-z]/.test(text),
    verifyChiffre: /[0-9]/.test(text),
    verifySpecial: sign.test(text),
  };
}

export const NewPasswordRule: ValidatorFn = ({ value }) =>
  value == null || Object.values(checkNewPassword(value)).every(Boolean)
    ? null
    : { customNewPasswordValidator: { value: false } };

/** Accents and blanks would pass the checklist, but the back office refuses them. */
export const passwordCharactersRule: ValidatorFn = ({ value }) =>
  otherCharacter.test(value ?? '') ? failure('unauthorizedCharacter') : null;
