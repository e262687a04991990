/*
 * Gathers the contact details that suit the visitor's brand and address, and a link for writing
 * online that suits the stored account type. All of it is worked out once, while the component is
 * created, from settings, platform and local storage. After the first rendering the click-to-call
 * widget is started, since its script needs the phone tile in the page.
 */
import { ChangeDetectionStrategy, Component, afterNextRender, inject } from '@angular/core';
import { addressLines } from '@app/core/configuration/company';
import { SETTINGS } from '@app/core/configuration/settings';
import { PlatformService } from '@app/core/platform/platform-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { ContactTile } from '@app/ui/contact-tile/contact-tile';
import { Page } from '@app/ui/page/page';
import { clickToCall } from './click-to-call';

/** How visitors reach the customer service of the brand, or of the expatriates' contracts. */
@Component({
  selector: 'quorvane-contact-offline',
  imports: [ContactTile, Page],
  templateUrl: './contact-offline.html',
  styleUrl: '../../ui/contact-tile/contact-tiles.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactOffline {
  private readonly settings = inject(SETTINGS);
  private readonly platform = inject(PlatformService);
  /**
   * The order of these fields matters: findContact reads settings, platform and isSandrel, and
   * onlineContact reads contact.
   */
  protected readonly isSandrel = this.platform.isSandrel();
  protected readonly contact = this.findContact();
  /** People come here from the legal texts of their area; the login page would end their session. */
  protected readonly onlineContact =
    {
      employee: '#/mon-espace/mes-demandes/poser-une-question',
      drh: '#/mon-espace-drh/contact',
      membership: `mailto:${this.contact.email}`,
    }[inject(LocalStorageService).getData('accountType')] ?? '#/login';

  constructor() {
    // The outer call injects its services and so has to run in the constructor; the function it
    // returns runs once the first rendering is done.
    afterNextRender(clickToCall());
  }

  /**
   * Gives phone, email and address lines. The benefits entity brings its own email and address but
   * keeps the phone of the customer service.
   */
  private findContact() {
    const { company, benefitsEntity } = this.settings;
    const { department, phone, email } = company.customerService;
    // The brand is asked first: the second brand keeps the company's details even at a benefits
    // address.
    if (!this.isSandrel && this.platform.isBenefitsUrl()) {
      const { name, address } = benefitsEntity;
      return { phone, email: benefitsEntity.email, address: [name, ...addressLines(address)] };
    }
    const address = addressLines(company.headOffice);
    // The department becomes the first address line when there is one; otherwise no empty line is
    // left for it.
    return { phone, email, address: department ? [department, ...address] : address };
  }
}
