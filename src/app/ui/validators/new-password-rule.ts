import type { ValidatorFn } from '@angular/forms';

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
    verifySpecial: /[!@#$%^&*()[\]{}\-_+~:'<>,./?`|]/.test(text),
  };
}

export const NewPasswordRule: ValidatorFn = ({ value }) =>
  value == null || Object.values(checkNewPassword(value)).every(Boolean)
    ? null
    : { customNewPasswordValidator: { value: false } };
