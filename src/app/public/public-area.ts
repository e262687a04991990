import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { Footer } from '@app/shell/footer/footer';
import { Frame } from '@app/shell/frame/frame';
import { HeaderOffline } from '@app/shell/header-offline/header-offline';

/** The frame around the pages that need no session; members see it too, around the legal texts. */
@Component({
  selector: 'quorvane-public-area',
  imports: [Footer, Frame, HeaderOffline],
  template: `
    <quorvane-frame>
      <quorvane-header-offline header />
      @if (!isAppMobile) {
        <quorvane-footer />
      }
    </quorvane-frame>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PublicArea {
  protected readonly isAppMobile = inject(PlatformService).isAppMobile();
}
