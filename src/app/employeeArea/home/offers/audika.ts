/*
 * Gives the template of the hearing offer the company's name and the partner's entry, both read
 * from the settings when the component is created.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { Page } from '@app/ui/page/page';
import { Story } from '../story/story';

/** The hearing partner's offer. */
@Component({
  selector: 'quorvane-audika',
  imports: [Page, Story, TranslatePipe],
  templateUrl: './audika.html',
  styleUrl: './offer.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Audika {
  /**
   * Has to stay above the next two fields, which read it while they are initialised.
   */
  private readonly settings = inject(SETTINGS);
  protected readonly brandName = this.settings.company.name;
  protected readonly site = this.settings.partners.offers.hearing;
}
