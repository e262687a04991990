import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { Footer } from '@app/frame/footer/footer';
import { Frame } from '@app/frame/frame/frame';
import { HeaderOffline } from '@app/frame/header-offline/header-offline';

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
