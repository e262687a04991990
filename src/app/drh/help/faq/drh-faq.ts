/*
 * Picks the FAQ of the current language and hands it one object with what the answers say about
 * the brand, the addresses and the company. That object is built once, when the page is created,
 * while the language is a signal and can change later. In a language other than en or fr the page
 * keeps its heading but shows no questions.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { addressLines } from '@app/core/configuration/company';
import { ENVIRONMENT, benefitsPortal } from '@app/core/configuration/environment';
import { SETTINGS } from '@app/core/configuration/settings';
import { PlatformService } from '@app/core/platform/platform-service';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { Page } from '@app/ui/page/page';
import { DrhFaqEn } from './drh-faq-en';
import { DrhFaqFr } from './drh-faq-fr';
import type { HrFaqContacts, InvoiceAddress } from './faq-contacts';

/** The usual questions of HR managers. */
@Component({
  selector: 'quorvane-drh-faq',
  imports: [DrhFaqEn, DrhFaqFr, Page],
  template: `
    <quorvane-page heading="FAQ RH">
      @switch (lang()) {
        @case ('en') {
          <quorvane-drh-faq-en [contextChild]="contacts" />
        }
        @case ('fr') {
          <quorvane-drh-faq-fr [contextChild]="contacts" />
        }
      }
    </quorvane-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DrhFaq {
  private readonly platform = inject(PlatformService);
  private readonly environment = inject(ENVIRONMENT);
  private readonly settings = inject(SETTINGS);
  private readonly isBenefits = !!inject(DrhHierarchyService).getCurrentHierarchy()?.isBenefits;

  protected readonly lang = inject(TranslateService).currentLang;
  /**
   * Must stay below the injected fields, since readContacts uses them while the fields are being
   * initialised.
   */
  protected readonly contacts = this.readContacts();

  private readContacts(): HrFaqContacts {
    const portal = benefitsPortal(this.environment);
    const isSandrel = this.platform.isSandrel();
    const pictures = 'assets/images/faq/faq_img';
    // Stands between the picture's number and its language: faq_img1_sandrel_fr.jpg when isSandrel
    // is true, otherwise faq_img1_fr.jpg.
    const pictureBrand = isSandrel ? '_sandrel' : '';
    return {
      ...this.settings.hrFaq,
      brand: this.platform.getBrandName(),
      uriMonEspace: this.isBenefits && !isSandrel ? portal : this.environment.webAppUrl,
      benefitsPortal: portal,
      benefitsEmail: this.settings.benefitsEntity.email,
      addressFraisSante: this.invoiceAddress(isSandrel),
      dsnPictures: {
        setup: `${pictures}1${pictureBrand}_fr.jpg`,
        month: `${pictures}2${pictureBrand}_fr.png`,
      },
      isSandrel,
      isQuorvane: this.platform.isQuorvane(),
      isBenefits: this.isBenefits,
    };
  }

  /**
   * Takes the first address line as the street and joins the rest. From 1 RUE DU PORT, BP 30 and
   * 75009 PARIS the main brand gets an empty street and the city line BP 30 75009 PARIS; with
   * isSandrel the street is kept beside that same city line.
   */
  private invoiceAddress(isSandrel: boolean): InvoiceAddress {
    const { company, benefitsEntity } = this.settings;
    const isAbroad = this.isBenefits && !isSandrel;
    const [street, ...rest] = addressLines(isAbroad ? benefitsEntity.address : company.headOffice);
    return {
      name: `${this.platform.getBrandName()} - Service Frais de santé`,
      // The main brand's postal box needs none.
      street: isSandrel || isAbroad || !company.headOffice.street2 ? street : '',
      city: rest.join(' '),
    };
  }
}
