import { ChangeDetectionStrategy, Component, DOCUMENT, inject } from '@angular/core';
import { RouterOutlet } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from './core/configuration/environment';
import { ConsentService } from './core/consent/consent-service';
import { PlatformService } from './core/platform/platform-service';
import { Overlays } from './core/popup/overlays';
import { brandPage } from './start-up/brand-page';
import { loadOutsideScripts } from './start-up/load-outside-scripts';
import { startPhone } from './start-up/start-phone';

@Component({
  selector: 'app-root',
  imports: [RouterOutlet],
  template: '<router-outlet />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class App {
  constructor() {
    // Starts the load of the texts while the first screen's code is still on its way.
    inject(TranslateService);
    const platform = inject(PlatformService);
    void inject(ConsentService).start(platform.isSandrel() ? '6' : '5');
    inject(Overlays).loadOnFirstUse();
    loadOutsideScripts();
    if (platform.isAppMobile()) startPhone();
    brandPage(inject(DOCUMENT), inject(ENVIRONMENT));
  }
}
