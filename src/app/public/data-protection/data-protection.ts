/*
 * Shows the privacy policy of the current brand, with a link back in the phone app. Brand and
 * platform are read once on creation, whereas the member is followed in the store, because the way
 * back depends on it.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PlatformService } from '@app/core/platform/platform-service';
import { selectMember } from '@app/records/store/user-slice';
import { Page } from '@app/ui/page/page';
import { BackLink } from '../back-link';
import { DataQuorvane } from './data-quorvane';
import { DataSandrel } from './data-sandrel';

/** What the brand does with personal data. */
@Component({
  selector: 'quorvane-data-protection',
  imports: [BackLink, DataQuorvane, DataSandrel, Page],
  template: `
    <quorvane-page>
      @if (isAppMobile) {
        <quorvane-back-link [to]="wayBack()" />
      }
      @if (isSandrel) {
        <quorvane-data-sandrel />
      } @else {
        <quorvane-data-quorvane />
      }
    </quorvane-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataProtection {
  private readonly platform = inject(PlatformService);
  /**
   * A signal on the store, so wayBack changes when the member is loaded or removed while the page
   * is open.
   */
  private readonly member = inject(Store).selectSignal(selectMember);
  protected readonly isAppMobile = this.platform.isAppMobile();
  protected readonly isSandrel = this.platform.isSandrel();
  /**
   * With a member the link leads into the member area; without one it leads to the login page. The
   * template reads it only in the phone app.
   */
  protected readonly wayBack = computed(() => (this.member() ? '/mon-espace/about' : '/login'));
}
