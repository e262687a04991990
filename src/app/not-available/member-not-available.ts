/*
 * Tells the member that a page is not available and offers links onward, chosen by the address at
 * which the component was created.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { homeLink, refundLinks } from '@app/shell/employee-menu';
import { Page } from '@app/shell/page/page';

/** Stands at the member area's addresses whose screen is still to come. */
@Component({
  selector: 'quorvane-member-not-available',
  imports: [Page, RouterLink, TranslatePipe],
  template: `
    <quorvane-page heading="notAvailable.title">
      <p>{{ 'notAvailable.text' | translate }}</p>
      <div class="btn-row">
        @for (link of links; track link.route) {
          <a class="btn btn-secondary" [routerLink]="link.route">{{ link.label | translate }}</a>
        }
      </div>
    </quorvane-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MemberNotAvailable {
  /**
   * Must stay declared before `links`, whose initialiser reads it.
   */
  private readonly isHome = inject(Router).url.startsWith(homeLink.route);
  /**
   * At the home address a link home would lead nowhere new, so the refund links are offered there.
   * The first is copied with another label, which leaves the shared `refundLinks` as it is.
   */
  protected readonly links = this.isHome
    ? [{ ...refundLinks[0], label: 'employeeArea.menu.refund' }, ...refundLinks.slice(1)]
    : [homeLink];
}
