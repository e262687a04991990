import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { PlatformService } from '@app/core/platform/platform-service';
import { EDIT_PROFILE_SLUG } from '@app/core/reference/app-constants';
import { Page } from '@app/shell/page/page';
import { TranslatePipe } from '@ngx-translate/core';
import { IdentityForm } from './identity-form';
import { IdentityOverview } from './identity-overview';

/** Who the member is and where to reach and pay them: to read, or to change at an address of its own. */
@Component({
  selector: 'quorvane-identity',
  imports: [IdentityForm, IdentityOverview, Page, RouterLink, TranslatePipe],
  template: `
    <quorvane-page heading="employeeArea.account.identity.mainTitle">
      @if (isEditing()) {
        <quorvane-identity-form />
      } @else {
        <quorvane-identity-overview />
      }
      @if (!isBenefits) {
        <a class="btn btn-link" [routerLink]="contractRequest">
          {{ 'employeeArea.account.identity.btn.editProfile' | translate }}
        </a>
      }
    </quorvane-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Identity {
  /** Comes from the route. */
  readonly isEditing = input(false);

  protected readonly isBenefits = inject(PlatformService).isBenefits();
  protected readonly contractRequest = ['/mon-espace/mes-demandes', EDIT_PROFILE_SLUG];
}
