import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { siteName } from '@app/core/configuration/company';
import { SETTINGS } from '@app/core/configuration/settings';
import { BrandLogo } from '@app/frame/logos/brand-logo';

/** Bottom of the enrolment and exemption pages. */
@Component({
  selector: 'quorvane-footer-membership',
  imports: [BrandLogo, RouterLink, TranslatePipe],
  templateUrl: './footer-membership.html',
  styleUrl: './footer-membership.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FooterMembership {
  protected readonly company = inject(SETTINGS).company;
  protected readonly siteName = siteName(this.company);
  /** Says what happens to the data that the forms ask for. */
  readonly showMention = input(true);
}
