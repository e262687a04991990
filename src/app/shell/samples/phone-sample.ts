/*
 * Shows the phone widget twice on one shared form, first as a required mobile number, then as an
 * optional one of the other kind. The button tells both at once that the form was submitted.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { PhoneForm } from '../phone/phone-form';

@Component({
  selector: 'quorvane-phone-sample',
  imports: [PhoneForm, TranslatePipe],
  template: `
    <quorvane-phone-form
      [phone]="form"
      [label]="'membership.stepIdentity.form.mobile' | translate"
      [isMobile]="true"
      [required]="true"
      [submitForm]="isChecked()"
    />
    <quorvane-phone-form
      [phone]="form"
      [label]="'membership.stepIdentity.form.phone' | translate"
      [submitForm]="isChecked()"
    />
    <button type="button" class="btn btn-secondary" (click)="isChecked.set(true)">Check</button>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PhoneSample {
  /**
   * Nothing sets this back to false, so after one press both widgets stay in their submitted
   * state.
   */
  protected readonly isChecked = signal(false);
  /**
   * Both widgets receive the whole group, which has a country and a number for each of them.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    mobileCountry: '33',
    mobile: '',
    phoneCountry: '33',
    phone: '',
  });
}
