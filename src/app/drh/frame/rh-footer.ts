import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { addressLines, siteName } from '@app/core/configuration/company';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { SETTINGS } from '@app/core/configuration/settings';
import { BrandLogo } from '@app/frame/logos/brand-logo';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { glossaryLink, usefulLinksLink } from './hr-menu';

/** The end of every HR page. Its address is that of who looks after the company's contract. */
@Component({
  selector: 'quorvane-rh-footer',
  imports: [BrandLogo, RouterLink, TranslatePipe],
  templateUrl: './rh-footer.html',
  styleUrls: ['../../frame/footer/footer-bar.scss', './rh-footer.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RhFooter {
  private readonly settings = inject(SETTINGS);
  private readonly isBenefits = !!inject(DrhHierarchyService).getCurrentHierarchy()?.isBenefits;

  /** The bare address leads to the login page, which would sign out who is a member as well. */
  protected readonly memberHome = `${inject(ENVIRONMENT).webAppUrl}/#/mon-espace/tableau-de-bord`;
  protected readonly site = this.settings.company.site;
  protected readonly siteName = siteName(this.settings.company);
  protected readonly links = [glossaryLink, usefulLinksLink];
  protected readonly postalAddress = this.isBenefits
    ? [this.settings.benefitsEntity.name, ...addressLines(this.settings.benefitsEntity.address)]
    : addressLines({ ...this.settings.company.headOffice, street2: undefined });
}
