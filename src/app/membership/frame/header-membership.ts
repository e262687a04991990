import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { Lang } from '@app/frame/lang/lang';
import { BrandLogo } from '@app/frame/logos/brand-logo';
import { askBeforeSignOut } from '@app/ui/page/ask-before-unload';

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
  private readonly mayLeave = askBeforeSignOut();

  /** Who comes back later finds what was saved, and nothing else. */
  protected logout(): void {
    if (this.mayLeave()) void this.authentification.logoutMembership();
  }
}
