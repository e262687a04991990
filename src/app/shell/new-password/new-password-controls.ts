import { FormControl, Validators } from '@angular/forms';
import { makeConfirmPasswordValidator } from '../validators/confirmation-rules';
import { NewPasswordRule } from '../validators/new-password-rule';

/** The controls of a new password and its confirmation, for any form that asks for them. */
export function newPasswordControls() {
  return {
    newPassword: new FormControl('', {
      nonNullable: true,
      validators: [Validators.required, NewPasswordRule],
    }),
    newPasswordConfirm: new FormControl('', {
      nonNullable: true,
      validators: [Validators.required, makeConfirmPasswordValidator('newPassword')],
    }),
  };
}
