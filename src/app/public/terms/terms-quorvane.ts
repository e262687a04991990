/*
 * Gathers what the notice's template reads. The language stays a signal and can change while the
 * page is open; the platform, host and company values are read once at creation.
 */
import { ChangeDetectionStrategy, Component, DOCUMENT, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { siteName } from '@app/core/configuration/company';
import { SETTINGS } from '@app/core/configuration/settings';
import { PlatformService } from '@app/core/platform/platform-service';
import { NoticeEn } from './notice-en';
import { NoticeFr } from './notice-fr';

/** The legal notice of the first brand. */
@Component({
  selector: 'quorvane-terms-quorvane',
  imports: [NoticeEn, NoticeFr],
  templateUrl: './terms-quorvane.html',
  styleUrl: '../legal-text.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TermsQuorvane {
  protected readonly lang = inject(TranslateService).currentLang;
  protected readonly isAppMobile = inject(PlatformService).isAppMobile();
  /**
   * Includes the port where the address has one, as in 'localhost:4200'.
   */
  protected readonly currentHost = inject(DOCUMENT).location.host;
  protected readonly company = inject(SETTINGS).company;
  /**
   * Has to follow company, which it reads. The call goes to the imported function, not to this
   * field.
   */
  protected readonly siteName = siteName(this.company);
}
