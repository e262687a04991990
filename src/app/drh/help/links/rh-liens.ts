/*
 * Prepares the useful links for their template. The list is a plain value worked out at creation,
 * so a later change of hierarchy doesn't alter it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { PlatformService } from '@app/core/platform/platform-service';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { Page } from '@app/ui/page/page';
import { usefulSites } from './useful-sites';

@Component({
  selector: 'quorvane-rh-liens',
  imports: [Page, TranslatePipe],
  templateUrl: './rh-liens.html',
  styleUrl: './rh-liens.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RhLiens {
  private readonly settings = inject(SETTINGS);

  /**
   * Has to stay below `settings`, since field initializers run in order and this one reads it.
   * Without a current hierarchy `isBenefits` is false.
   */
  protected readonly sites = usefulSites({
    isSandrel: inject(PlatformService).isSandrel(),
    isBenefits: !!inject(DrhHierarchyService).getCurrentHierarchy()?.isBenefits,
    companySite: this.settings.company.site,
    socialDataSite: this.settings.hrHelp.socialDataSite,
  });
}
