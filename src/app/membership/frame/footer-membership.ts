import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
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
  /** Says what happens to the data that the forms ask for. */
  readonly showMention = input(true);
}
