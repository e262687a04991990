import { ChangeDetectionStrategy, Component } from '@angular/core';

/** Stands at the addresses whose screen is still to come. */
@Component({
  selector: 'quorvane-not-available',
  template: '<p>Not available yet</p>',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NotAvailable {}
