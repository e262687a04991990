/*
 * Shows the address widget on a form that starts empty. The button marks every control as touched
 * without sending anything, which brings out the state of fields nobody has visited.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { Address } from '../address/address';

@Component({
  selector: 'quorvane-address-sample',
  imports: [Address],
  template: `
    <quorvane-address [address]="form" [setValidateurs]="true" />
    <button type="button" class="btn btn-secondary" (click)="form.markAllAsTouched()">Check</button>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddressSample {
  /**
   * Being non-nullable, the controls go back to the empty text on a reset, not to null.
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
