/*
 * Binds two e-mail inputs to a contact form that the parent owns, so what is typed goes straight
 * into its `email` and `emailConfirmation` controls, whose validators come with the form. The text
 * about the confirmation is passed on while the first address is valid. The styles hide a check
 * mark until the input before it has been touched and is valid.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { Field } from '@app/ui/field/field';
import type { ContactFields } from './insured-fields';

/** The employee's e-mail address, typed twice: the member space will open with it. */
@Component({
  selector: 'quorvane-insured-emails',
  imports: [Field, ReactiveFormsModule],
  template: `
    <div class="field-grid" [formGroup]="contact()">
      <quorvane-field [label]="label()">
        <div class="field-box">
          <input type="email" formControlName="email" autocomplete="email" />
          <span class="im-check"></span>
        </div>
      </quorvane-field>
      <quorvane-field
        label="membership.stepIdentity.form.email.confirm"
        [errorText]="
          contact().controls.email.valid ? 'membership.stepIdentity.form.email.confirm.error' : ''
        "
      >
        <div class="field-box">
          <input type="email" formControlName="emailConfirmation" autocomplete="email" />
          <span class="im-check"></span>
        </div>
      </quorvane-field>
    </div>
  `,
  styles: `
    .field-box > .im-check {
      color: var(--ok);
    }

    :not(.ng-touched.ng-valid) + .im-check {
      display: none;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class InsuredEmails {
  readonly contact = input.required<ContactFields>();
  /**
   * A translation key by default, the same one that `identityWords` gives for the employee.
   */
  readonly label = input('membership.stepIdentity.form.email');
}
