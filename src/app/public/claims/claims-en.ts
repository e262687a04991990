/*
 * Shows the English complaints text together with the postal address, which is put together from
 * the company in the settings.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { ContactTile } from '@app/ui/contact-tile/contact-tile';
import { complaintsAddress } from './complaints-address';

@Component({
  selector: 'quorvane-claims-en',
  imports: [ContactTile],
  templateUrl: './claims-en.html',
  styleUrls: ['../legal-text.scss', './claims.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ClaimsEn {
  /**
   * One string with a line break between its lines, so the place that shows it has to keep line
   * breaks.
   */
  protected readonly address = complaintsAddress(inject(SETTINGS).company);
}
