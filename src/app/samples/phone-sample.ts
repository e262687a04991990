/*
 * Shows the phone form twice over one form group: first as a required mobile number, then without
 * those two flags. The button sends nothing; it tells both phone forms that the form was
 * submitted.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { PhoneForm } from '@app/ui/phone/phone-form';

@Component({
  selector: 'quorvane-phone-sample',
  imports: [PhoneForm, TranslatePipe],
  template: `
    <section class="card">
      <header class="card-head"><h2>Telephone</h2></header>
      <div class="card-body">
        <quorvane-phone-form
          [phone]="form"
          [label]="'membership.stepIdentity.form.mobile' | translate"
          [isMobile]="true"
          [required]="true"
          [submitForm]="isSubmitted()"
        />
        <quorvane-phone-form
          [phone]="form"
          [label]="'membership.stepIdentity.form.phone' | translate"
          [submitForm]="isSubmitted()"
        />
        <button type="button" class="btn btn-secondary" (click)="isSubmitted.set(true)">
          Valider
        </button>
      </div>
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PhoneSample {
  /**
   * Nothing sets this back to false, so after one press both stay submitted.
   */
  protected readonly isSubmitted = signal(false);
  /**
   * Both phone forms get the whole group, hence a country and a number for each. A reset brings
   * back these values, '33' included, instead of null.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    mobileCountry: '33',
    mobile: '',
    phoneCountry: '33',
    phone: '',
  });
}
