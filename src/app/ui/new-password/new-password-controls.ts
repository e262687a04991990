import { FormControl, type ValidatorFn, Validators } from '@angular/forms';
import { makeConfirmPasswordValidator } from '../validators/confirmation-rules';
import { NewPasswordRule, passwordCharactersRule } from '../validators/new-password-rule';

/** Left empty, nothing is changed. */
const optionalRule: ValidatorFn = (control) => (control.value ? NewPasswordRule(control) : null);

/** The controls of a new password and its confirmation, for any form that asks for them. */
export function newPasswordControls({ isOptional = false } = {}) {
  return {
    newPassword: new FormControl('', {
      nonNullable: true,
      validators: [
        ...(isOptional ? [optionalRule] : [Validators.required, NewPasswordRule]),
        passwordCharactersRule,
      ],
    }),
    newPasswordConfirm: new FormControl('', {
      nonNullable: true,
      validators: [
        ...(isOptional ? [] : [Validators.required]),
        makeConfirmPasswordValidator('newPassword'),
      ],
    }),
  };
}
