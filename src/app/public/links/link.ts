/*
 * Shows the useful links in a page and passes the platform's benefits flag down, which decides
 * whether the sites for expatriates are among them.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { Page } from '@app/ui/page/page';
import { UsefulLinks } from './useful-links';

@Component({
  selector: 'quorvane-link',
  imports: [Page, UsefulLinks],
  template: `
    <quorvane-page heading="employeeArea.link.title">
      <quorvane-useful-links [forExpatriates]="isBenefitsUser" />
    </quorvane-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Link {
  /**
   * Read once at creation: a plain value, which does not follow a later change.
   */
  protected readonly isBenefitsUser = inject(PlatformService).isBenefits();
}
