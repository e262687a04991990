/*
 * Shows the address part on a sample card, bound to a form that lives here. The button marks all
 * controls as touched, so that errors which wait for that state can appear.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { Address } from '@app/ui/address/address';

@Component({
  selector: 'quorvane-address-sample',
  imports: [Address],
  template: `
    <section class="card">
      <header class="card-head"><h2>Address</h2></header>
      <div class="card-body">
        <quorvane-address [address]="form" [setValidateurs]="true" />
        <button type="button" class="btn btn-secondary" (click)="form.markAllAsTouched()">
          Valider
        </button>
      </div>
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddressSample {
  /**
   * No validators are set here; the template asks the address part for them through
   * setValidateurs.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    country: '',
    zipcode: '',
    city: '',
    number: '',
    street: '',
    label: '',
    street2: '',
  });
}
