/*
 * Root of the application: it shows the current page in the router outlet and, beside it, a notice
 * while an area is opening or when the first page failed to load. The constructor starts the
 * services that run alongside all pages. The template is driven by signals: the outlet reports
 * what it has activated, the router what is under way, and the translation service whether texts
 * are loading.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  computed,
  inject,
  linkedSignal,
  signal,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavigationEnd, NavigationError, Router, RouterOutlet } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { filter, map } from 'rxjs';
import { ENVIRONMENT } from './core/configuration/environment';
import { ConsentService } from './core/consent/consent-service';
import { PlatformService } from './core/platform/platform-service';
import { Overlays } from './core/popup/overlays';
import { brandPage } from './start-up/brand-page';
import { dropSecondPress } from './start-up/drop-second-press';
import { fetchCodeWithData } from './start-up/fetch-code-with-data';
import { followOtherTabs } from './start-up/follow-other-tabs';
import { keepTypedText } from './start-up/keep-typed-text';
import { loadOutsideScripts } from './start-up/load-outside-scripts';
import { OpeningArea } from './start-up/opening-area';
import { renewBrowserTranslation } from './start-up/renew-browser-translation';
import { returnToPlace } from './start-up/return-to-place';
import { startPhone } from './start-up/start-phone';

@Component({
  selector: 'app-root',
  imports: [OpeningArea, RouterOutlet],
  template: `
    <router-outlet
      #outlet="outlet"
      (activate)="showsArea.set('requiredAccountType' in outlet.activatedRouteData)"
    />
    <div role="status">
      @if (isOpening() || hasFailed()) {
        <quorvane-opening-area [hasFailed]="hasFailed()" />
      }
    </div>
  `,
  host: { '[style.visibility]': "hasTexts() ? null : 'hidden'" },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class App {
  private readonly router = inject(Router);
  /** The texts load while the first screen is drawn; it shows once they are there. */
  protected readonly hasTexts = linkedSignal<boolean, boolean>({
    source: inject(TranslateService).isLoading,
    // Once true, it stays true: the first load goes from false to true, and a later load, as after
    // a change of language, does not hide the page again.
    computation: (areLoading, before) => before?.value || !areLoading,
  });
  /**
   * Set when the outlet activates a page, from that page's route data. During a navigation it
   * therefore still describes the page being left, which is why moving between two areas shows no
   * notice.
   */
  protected readonly showsArea = signal(false);
  /** An area opens once the data of its person have come, after sign-in as after a reload. */
  protected readonly isOpening = computed(
    () => !this.showsArea() && this.router.currentNavigation() !== null,
  );
  /** The first page could not be had. Whoever is signed in stays so, and can try again. */
  protected readonly hasFailed = toSignal(
    this.router.events.pipe(
      filter((event) => event instanceof NavigationEnd || event instanceof NavigationError),
      map((event) => event instanceof NavigationError && !this.router.navigated),
    ),
    { initialValue: false },
  );

  /**
   * Everything here runs before the template is first drawn, and within the injection context,
   * which `inject` needs.
   */
  constructor() {
    const platform = inject(PlatformService);
    // Nothing waits for the consent service, so the first page is not held up by it.
    void inject(ConsentService).start(platform.isSandrel() ? '6' : '5');
    inject(Overlays).loadOnFirstUse();
    fetchCodeWithData(this.router);
    returnToPlace(this.router, inject(DOCUMENT));
    renewBrowserTranslation(inject(DOCUMENT));
    keepTypedText(inject(DOCUMENT));
    dropSecondPress(inject(DOCUMENT));
    loadOutsideScripts();
    followOtherTabs();
    // Only in the mobile application; a browser gets no handler for a phone's back button.
    if (platform.isAppMobile()) startPhone();
    brandPage(inject(DOCUMENT), inject(ENVIRONMENT));
  }
}
