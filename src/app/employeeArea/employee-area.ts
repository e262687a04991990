import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { Footer } from '@app/frame/footer/footer';
import { Frame } from '@app/frame/frame/frame';
import { HeaderOnline } from '@app/frame/header-online/header-online';
import { HelpButton } from '@app/frame/help-button/help-button';
import { services } from '@app/records/store/slices';
import { KeptLists } from './home/long-list/kept-lists';
import { ServiceService } from './home/services/service-service';

/** The member's space: its frame, and what all its menus show. Lives as long as the member stays. */
@Component({
  selector: 'quorvane-employee-area',
  imports: [Footer, Frame, HeaderOnline, HelpButton],
  template: `
    <quorvane-frame>
      <quorvane-header-online header />
      @if (!isAppMobile) {
        <quorvane-footer [connected]="true" />
      }
      <quorvane-cantoche-btn />
    </quorvane-frame>
  `,
  providers: [KeptLists],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EmployeeArea {
  protected readonly isAppMobile = inject(PlatformService).isAppMobile();

  constructor() {
    const serviceService = inject(ServiceService);
    // They outlast a sign-out, and the next member may be offered others.
    inject(Store).dispatch(services.clear());
    screenLoad(inject(TranslateService).currentLang, () => serviceService.getList(), {
      spinner: false,
      quiet: true,
    });
  }
}
