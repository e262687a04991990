/*
 * Gathers what the phone frame's template shows and sets the language when the frame is created.
 * The open page, the lit address and the portability flag are read as signals; title, page data,
 * path and tabs are computed from them, so they follow navigation and store changes without
 * subscriptions. Links and the marking function are passed on unchanged for the template.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { currentPage } from '@app/core/platform/current-address';
import { pathOf } from '@app/core/platform/path-of';
import { PlatformService } from '@app/core/platform/platform-service';
import { rootClass } from '@app/core/platform/root-class';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { selectIsPortability } from '@app/records/store/slices';
import { helpLink, homeLink } from '../employee-menu';
import { currentMark } from '../menu';
import { type PageData, litAddress } from '../page-data';
import { phoneTabs } from './phone-tabs';

/** The member area's frame in the phone app: title bar, links of the section, tab bar. */
@Component({
  selector: 'quorvane-app-header-online',
  imports: [RouterLink, TranslatePipe],
  templateUrl: './app-header-online.html',
  styleUrl: './app-header-online.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppHeaderOnline {
  private readonly platform = inject(PlatformService);
  private readonly openPage = currentPage();
  private readonly isPortability = inject(Store).selectSignal(selectIsPortability);

  protected readonly home = homeLink;
  protected readonly help = helpLink;
  protected readonly markOf = currentMark;
  protected readonly address = litAddress();
  /**
   * `address` itself stays available beside this shorter form, which leaves out what follows the
   * path.
   */
  protected readonly path = computed(() => pathOf(this.address()));
  protected readonly page = computed<PageData>(() => this.openPage().data);
  protected readonly title = computed(() => this.platform.getTitleAppMobile(this.openPage()));
  /**
   * The tab list is rebuilt when the portability flag changes, which swaps one tab.
   */
  protected readonly tabs = computed(() => phoneTabs(this.isPortability()));

  constructor() {
    rootClass('has-phone-header');
    // An empty stored language also falls back to the default. `inject` is allowed here because a
    // constructor runs in an injection context.
    const lang = inject(LocalStorageService).getData('lang') || inject(ENVIRONMENT).defaultLang;
    inject(TranslateService).use(lang);
  }
}
