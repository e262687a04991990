/*
 * Holds one form whose controls start in different states, filled, empty, disabled or refused, for
 * the template to show side by side.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { NgbTooltip } from '@ng-bootstrap/ng-bootstrap/tooltip';
import { DateField } from '../date-field/date-field';
import { Field } from '../field/field';
import { PasswordInput } from '../field/password-input';

@Component({
  selector: 'quorvane-fields-sample',
  imports: [DateField, Field, NgbTooltip, PasswordInput, ReactiveFormsModule],
  templateUrl: './fields-sample.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FieldsSample {
  /**
   * The form starts out invalid: `message` is empty and `terms` is not ticked. The address in
   * `email` passes, since Angular's rule asks for no dot after the "@". `city` is disabled, so it
   * is neither validated nor part of the form's `value`.
   */
  protected readonly form = new FormGroup({
    email: new FormControl('claire.martin@exemple', [Validators.required, Validators.email]),
    password: new FormControl(''),
    date: new FormControl(),
    country: new FormControl('FRANCE'),
    city: new FormControl({ value: 'Nantes', disabled: true }),
    message: new FormControl('', Validators.required),
    civility: new FormControl('Madame'),
    terms: new FormControl(false, Validators.requiredTrue),
    family: new FormControl(true),
    remember: new FormControl(true),
  });
}
