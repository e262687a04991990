/*
 * Gives the template of the borrower's insurance page the partner's site and the contacts to show.
 * The contacts are those of the company's own customer service, not of the partner.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { Page } from '@app/ui/page/page';
import { Story } from '../story/story';
import { OfferContacts } from './offer-contacts';

/** Borrower's insurance. Its partner's site may not be known yet: then nothing links there. */
@Component({
  selector: 'quorvane-emprunteur',
  imports: [OfferContacts, Page, Story, TranslatePipe],
  templateUrl: './emprunteur.html',
  styleUrl: './offer.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Emprunteur {
  /**
   * Fields are initialised from top to bottom, so this one must come before those that use it.
   */
  private readonly settings = inject(SETTINGS);
  protected readonly site = this.settings.partners.offers.borrower;
  protected readonly contacts = this.settings.company.customerService;
}
