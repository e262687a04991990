/*
 * Supplies the individual contract's content with its contacts, the current language and the
 * address to link to. The language is a signal, so the address follows a switch of language;
 * platform and brand are asked once, at creation.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { PlatformService } from '@app/core/platform/platform-service';
import { EmployeeAreaService } from '@app/employeeArea/documents/employee-area-service';
import { Story } from '../story/story';
import { MedeluneFrench } from './medelune-french';
import { OfferContacts } from './offer-contacts';

@Component({
  selector: 'quorvane-medelune-content',
  imports: [MedeluneFrench, NgTemplateOutlet, OfferContacts, Story, TranslatePipe],
  templateUrl: './medelune-content.html',
  styleUrl: './offer.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MedeluneContent {
  private readonly employeeArea = inject(EmployeeAreaService);
  private readonly settings = inject(SETTINGS);
  protected readonly language = inject(TranslateService).currentLang;
  protected readonly isAppMobile = inject(PlatformService).isAppMobile();
  protected readonly isSandrel = inject(PlatformService).isSandrel();
  protected readonly contacts = this.settings.company.individualContract;

  /** Where a quote is made and the contract signed. */
  protected readonly site = computed(() => {
    // French leads to the contract's address itself, on every platform. In another language the
    // app gets the information address, and a browser the contract's address with "/devis" added,
    // which is why the setting must not end in a slash.
    const { individualContract, individualContractInformation } = this.settings.partners.offers;
    if (this.language() === 'fr') return individualContract;
    return this.isAppMobile ? individualContractInformation : `${individualContract}/devis`;
  });

  /**
   * Passes the call on for the template, which cannot reach the private service.
   */
  protected openInExternalBrowserForAppMobile(url: string): void {
    this.employeeArea.openInExternalBrowserForAppMobile(url);
  }
}
