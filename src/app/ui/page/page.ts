import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';

/**
 * A screen: its title and its content, as wide as the site. The area draws the frame around it, so that
 * the same screen can stand in several spaces. A link with the class `btn-back` comes above the title.
 *
 *     <quorvane-page heading="employeeArea.refund.mainTitle">...</quorvane-page>
 */
@Component({
  selector: 'quorvane-page',
  imports: [TranslatePipe],
  template: `
    <ng-content select=".btn-back" />
    @if (heading() && !isAppMobile) {
      <h1 id="page-title">{{ heading() | translate }}</h1>
    }
    <ng-content />
  `,
  styleUrl: './page.scss',
  host: { class: 'page-width', '[class.phone-app]': 'isAppMobile' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Page {
  /** A translation key. The phone app's header has titles of its own. */
  readonly heading = input('');

  protected readonly isAppMobile = inject(PlatformService).isAppMobile();
}
