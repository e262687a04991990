/*
 * Shows two password inputs bound to controls that the host made and keeps in its own form. The
 * first input and the checklist share the `newPassword` control, so each key typed updates the
 * conditions, and `describedBy` ties the input to them by the checklist's id. The second input
 * picks its error text by whether it holds anything: a mismatch if so, a missing entry if not.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { Field } from '../field/field';
import { PasswordInput } from '../field/password-input';
import type { newPasswordControls } from './new-password-controls';
import { PasswordChecklist } from './password-checklist';

/** A new password under its live checklist, and once more to be sure. */
@Component({
  selector: 'quorvane-new-password-fields',
  imports: [Field, PasswordChecklist, PasswordInput, ReactiveFormsModule],
  template: `
    <quorvane-field [label]="label()" describedBy="password-conditions">
      <quorvane-password-input [canShow]="canShow()">
        <input
          id="password"
          name="newPassword"
          type="password"
          autocomplete="new-password"
          [formControl]="controls().newPassword"
        />
      </quorvane-password-input>
    </quorvane-field>
    <quorvane-password-checklist id="password-conditions" [control]="controls().newPassword" />
    <quorvane-field
      label="passwordConfirm"
      [errorText]="
        controls().newPasswordConfirm.value
          ? 'form.error.inputConfirmValidator'
          : 'form.error.required'
      "
    >
      <quorvane-password-input [canShow]="canShow()">
        <input
          id="passwordConfirm"
          name="newPasswordConfirm"
          type="password"
          autocomplete="new-password"
          [formControl]="controls().newPasswordConfirm"
        />
      </quorvane-password-input>
    </quorvane-field>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NewPasswordFields {
  /**
   * Both must sit under these names in one group, as the confirmation's rule looks for
   * `newPassword`.
   */
  readonly controls = input.required<ReturnType<typeof newPasswordControls>>();
  /**
   * Names the first field only; the label of the confirmation is fixed.
   */
  readonly label = input.required<string>();
  /** Offers to show what was typed. */
  readonly canShow = input(true);
}
