/*
 * Sets the page around the contract card. UserContract fetches what it shows by itself and gets no
 * input from here, so its default applies: it does not stand in a termination. This component adds
 * the link to the request for a change and, in the mobile app, a button to log out.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { EDIT_PROFILE_SLUG } from '@app/core/reference/app-constants';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { Page } from '@app/ui/page/page';
import { UserContract } from './user-contract';

/** The member's contract, and the way to change it. */
@Component({
  selector: 'quorvane-mutuelle',
  imports: [Page, RouterLink, TranslatePipe, UserContract],
  template: `
    <quorvane-page heading="employeeArea.account.mutuelle.mainTitle">
      <quorvane-user-contract />
      <div class="btn-row">
        <a class="btn btn-secondary" [routerLink]="contractRequest">
          {{ 'employeeArea.account.mutuelle.btn.editProfile' | translate }}
        </a>
        @if (isAppMobile) {
          <button type="button" class="btn btn-link" (click)="logout()">
            <span class="im-deconnexion"></span>{{ 'employeeArea.menu.logout' | translate }}
          </button>
        }
      </div>
    </quorvane-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Mutuelle {
  private readonly authentification = inject(AuthentificationService);
  /**
   * Asked once, at creation: the button to log out is there or not for as long as the page lives.
   */
  protected readonly isAppMobile = inject(PlatformService).isAppMobile();
  protected readonly contractRequest = ['/mon-espace/mes-demandes', EDIT_PROFILE_SLUG];

  protected logout(): void {
    // Nothing waits for the result, as the page has nothing left to do after the click. Whatever
    // follows the log-out is up to the service.
    void this.authentification.logoutEmployeeArea();
  }
}
