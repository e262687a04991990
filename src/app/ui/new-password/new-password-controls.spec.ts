/*
 * Checks the rules of an optional new password: both fields empty is valid, and so is a good
 * password repeated exactly, while a different or absent confirmation is not.
 */
import { FormGroup } from '@angular/forms';
import { newPasswordControls } from './new-password-controls';

it.each([
  ['', '', true],
  ['Abcdefg1!', 'Abcdefg1!', true],
  ['Abcdefg1!', 'Abcdefg1?', false],
  ['Abcdefg1!', '', false],
])(
  'an optional new password %j, confirmed with %j: %s',
  (newPassword, newPasswordConfirm, isValid) => {
    const form = new FormGroup(newPasswordControls({ isOptional: true }));
    form.setValue({ newPassword, newPasswordConfirm });
    expect(form.valid).toBe(isValid);
  },
);
