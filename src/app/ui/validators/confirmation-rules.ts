import type { AbstractControl, ValidatorFn } from '@angular/forms';

/** A confirmation of the new password typed in the sibling control of this name. */
export const makeConfirmPasswordValidator = (controlName: string) =>
  makeConfirmationRule(controlName, 'customConfirmPasswordValidator');

/** A confirmation of the e-mail address typed in the sibling control of this name. */
export const makeConfirmEmailValidator = (controlName: string) =>
  makeConfirmationRule(controlName, 'customConfirmEmailValidator');

function makeConfirmationRule(controlName: string, failureName: string): ValidatorFn {
  const watched = new WeakSet<AbstractControl>();
  return (confirmation) => {
    const compared = confirmation.parent?.get(controlName);
    if (compared && !watched.has(compared)) {
      // Both live as long as their group, and this subscription with them.
      watched.add(compared);
      compared.valueChanges.subscribe(() => confirmation.updateValueAndValidity());
    }
    return confirmation.value === null || (compared && confirmation.value === compared.value)
      ? null
      : { [failureName]: { value: false } };
  };
}
