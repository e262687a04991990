/*
 * Shows the postal address for invoices, with a line for the street unless it is empty.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { InvoiceAddress } from './faq-contacts';

@Component({
  selector: 'quorvane-faq-address',
  template: `
    <address>
      <strong>{{ address().name }}</strong>
      @if (address().street) {
        <span>{{ address().street }}</span>
      }
      <span>{{ address().city }}</span>
    </address>
  `,
  styles: `
    address {
      display: grid;
      margin-bottom: 12px;
      font-style: normal;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FaqAddress {
  /**
   * For a postal box the street is empty and the box stands in city, so no blank line is left.
   */
  readonly address = input.required<InvoiceAddress>();
}
