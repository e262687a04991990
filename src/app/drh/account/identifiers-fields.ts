/*
 * Builds the form for a new login, a new password or both. The old password is required as soon as
 * a new one is typed, and a subscription keeps that rule up to date.
 */
import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { newPasswordControls } from '@app/ui/new-password/new-password-controls';
import { makeConfirmEmailValidator } from '@app/ui/validators/confirmation-rules';
import { emailRule } from '@app/ui/validators/custom-email-validator';
import { withoutAccentRule } from '@app/ui/validators/custom-without-accent-validator';

const text = (value: string, ...validators: ValidatorFn[]) =>
  new FormControl(value, { nonNullable: true, validators });

/** Only a new password asks for the one in use. */
const neededForNewPassword: ValidatorFn = (control) =>
  control.parent?.get('newPassword')?.value ? Validators.required(control) : null;

/** Login and password can be changed apart: what stays empty stays as it is. */
export function identifiersFields(login: string) {
  const form = new FormGroup({
    username: text(login),
    usernameNew: text('', withoutAccentRule, emailRule),
    usernameNewConfirm: text('', makeConfirmEmailValidator('usernameNew')),
    oldPassword: text('', Validators.minLength(8), Validators.maxLength(10), neededForNewPassword),
    ...newPasswordControls({ isOptional: true }),
  });
  const { newPassword, oldPassword } = form.controls;
  // Angular checks the changed control and its parents, not its siblings. Without this, an empty
  // old password would still count as valid after a new one is typed.
  newPassword.valueChanges.subscribe(() => oldPassword.updateValueAndValidity());
  return form;
}
