/*
 * Switches between reading and editing the member's identity, depending on the route's `isEditing`
 * input. For editing, the member is loaded again first and the form is created only once that load
 * has answered, because the form copies the member from the store when it is built. On the way
 * back, the `info` of the navigation in progress decides, at construction, whether the
 * confirmation is shown. Unsaved changes are asked of the child form, both for leaving the route
 * and for unloading the page.
 */
import { ChangeDetectionStrategy, Component, inject, input, viewChild } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { EDIT_PROFILE_SLUG } from '@app/core/reference/app-constants';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { ListState } from '@app/ui/list-state/list-state';
import { askBeforeUnload } from '@app/ui/page/ask-before-unload';
import { Page } from '@app/ui/page/page';
import { CHANGES_SAVED, IdentityForm } from './identity-form';
import { IdentityOverview } from './identity-overview';

/** Who the member is and where to reach and pay them: to read, or to change at an address of its own. */
@Component({
  selector: 'quorvane-identity',
  imports: [IdentityForm, IdentityOverview, ListState, Page, RouterLink, TranslatePipe],
  template: `
    <quorvane-page heading="employeeArea.account.identity.mainTitle">
      @if (isEditing()) {
        <quorvane-list-state [load]="member" />
        @if (member.answer()) {
          <quorvane-identity-form />
        }
      } @else {
        @if (isSaved) {
          <p class="notice notice-ok" role="status">
            {{ 'employeeArea.account.identity.saved' | translate }}
          </p>
        }
        <quorvane-identity-overview />
      }
      @if (!isBenefits) {
        <div class="btn-row">
          <a class="btn btn-secondary" [routerLink]="contractRequest">
            {{ 'employeeArea.account.identity.btn.editProfile' | translate }}
          </a>
        </div>
      }
    </quorvane-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Identity {
  /** Comes from the route. */
  readonly isEditing = input(false);

  /**
   * Undefined while the overview is shown and until the load has answered, since the form is not
   * in the template then.
   */
  private readonly form = viewChild(IdentityForm);
  private readonly users = inject(EmployeeAreaUserService);
  /** Another tab or device may have changed it since this one was opened. */
  protected readonly member = screenLoad(
    () => this.isEditing() || undefined,
    async () => {
      // The whole result is passed on as `data`, so a successful load carries an object whatever
      // `getUser` put inside it. A failure goes through unchanged.
      const load = await firstValueFrom(this.users.getUser());
      return load.success ? { success: true, data: load } : load;
    },
  );
  /** Told by the form that has just been sent. */
  protected readonly isSaved = inject(Router).currentNavigation()?.extras.info === CHANGES_SAVED;
  protected readonly isBenefits = inject(PlatformService).isBenefits();
  protected readonly contractRequest = ['/mon-espace/mes-demandes', EDIT_PROFILE_SLUG];

  constructor() {
    // Closing or reloading the tab does not pass through the router, so it needs this check
    // besides `canDeactivate`. The negation turns "may leave" into "has to ask".
    askBeforeUnload(() => !this.canDeactivate());
  }

  canDeactivate(): boolean {
    // With no form on the page this is `!undefined`, hence true: reading never holds anyone back.
    return !this.form()?.hasUnsaved();
  }
}
