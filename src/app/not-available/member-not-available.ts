import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { homeLink, refundLinks } from '@app/shell/employee-menu';
import { PageFrame } from '@app/shell/page-frame/page-frame';

/** Stands at the member area's addresses whose screen is still to come. */
@Component({
  selector: 'quorvane-member-not-available',
  imports: [PageFrame, RouterLink, TranslatePipe],
  template: `
    <quorvane-page-frame heading="notAvailable.title">
      <p>{{ 'notAvailable.text' | translate }}</p>
      <div class="btn-row">
        @for (link of links; track link.route) {
          <a class="btn btn-secondary" [routerLink]="link.route">{{ link.label | translate }}</a>
        }
      </div>
    </quorvane-page-frame>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MemberNotAvailable {
  private readonly isHome = inject(Router).url.startsWith(homeLink.route);
  protected readonly links = this.isHome
    ? [{ ...refundLinks[0], label: 'employeeArea.menu.refund' }, ...refundLinks.slice(1)]
    : [homeLink];
}
