import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { Lang } from '@app/frame/lang/lang';
import { BrandLogo } from '@app/frame/logos/brand-logo';

/** Top of the enrolment and exemption pages. The logo leads nowhere: the way out is to sign out. */
@Component({
  selector: 'quorvane-header-membership',
  imports: [BrandLogo, Lang, TranslatePipe],
  templateUrl: './header-membership.html',
  styleUrl: './header-membership.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HeaderMembership {
  readonly isDispenseHeader = input(false);

  protected readonly isSandrel = inject(PlatformService).isSandrel();
  private readonly authentification = inject(AuthentificationService);

  protected logout(): void {
    void this.authentification.logoutMembership();
  }
}
