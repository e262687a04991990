/*
 * Puts one brand's legal notice into a page. The platform service settles which, and the chosen
 * component brings its own content.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { Page } from '@app/ui/page/page';
import { TermsQuorvane } from './terms-quorvane';
import { TermsSandrel } from './terms-sandrel';

/** The legal notice. */
@Component({
  selector: 'quorvane-terms',
  imports: [Page, TermsQuorvane, TermsSandrel],
  template: `
    <quorvane-page>
      @if (isSandrel) {
        <quorvane-terms-sandrel />
      } @else {
        <quorvane-terms-quorvane />
      }
    </quorvane-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Terms {
  /**
   * Read once at creation. When false, the template falls to the other notice; there is no third
   * case.
   */
  protected readonly isSandrel = inject(PlatformService).isSandrel();
}
