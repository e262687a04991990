/*
 * Gives the template of the pet insurance page the partner's entry from the settings. It is read
 * once, when the component is created, and nothing here loads or changes data.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { Page } from '@app/ui/page/page';
import { Story } from '../story/story';
import { OfferContacts } from './offer-contacts';

/** The pet insurer's offer. */
@Component({
  selector: 'quorvane-assurance-animaux',
  imports: [OfferContacts, Page, Story, TranslatePipe],
  templateUrl: './assurance-animaux.html',
  styleUrl: './offer.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AssuranceAnimaux {
  protected readonly site = inject(SETTINGS).partners.offers.pet;
}
