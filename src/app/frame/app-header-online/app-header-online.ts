import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { currentAddress, currentParam } from '@app/core/platform/current-address';
import { rootClass } from '@app/core/platform/root-class';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { selectIsPortability } from '@app/records/store/slices';
import { helpLink, homeLink } from '../employee-menu';
import { currentMark } from '../menu';
import { phoneHeader } from './phone-header';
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
  protected readonly address = currentAddress();
  private readonly slug = currentParam('slug');
  private readonly isPortability = inject(Store).selectSignal(selectIsPortability);

  protected readonly home = homeLink;
  protected readonly help = helpLink;
  protected readonly markOf = currentMark;
  protected readonly header = computed(() => phoneHeader(this.address(), this.slug()));
  protected readonly tabs = computed(() => phoneTabs(this.isPortability()));

  constructor() {
    rootClass('has-phone-header');
    const lang = inject(LocalStorageService).getData('lang') || inject(ENVIRONMENT).defaultLang;
    inject(TranslateService).use(lang);
  }
}
