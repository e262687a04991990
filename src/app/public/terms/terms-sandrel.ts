import { ChangeDetectionStrategy, Component, DOCUMENT, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { PlatformService } from '@app/core/platform/platform-service';
import { NoticeEn } from './notice-en';
import { NoticeFr } from './notice-fr';

/** The legal notice of the second brand. */
@Component({
  selector: 'quorvane-terms-sandrel',
  imports: [NoticeEn, NoticeFr, RouterLink, TranslatePipe],
  templateUrl: './terms-sandrel.html',
  styleUrl: '../legal-text.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TermsSandrel {
  protected readonly lang = inject(TranslateService).currentLang;
  protected readonly isAppMobile = inject(PlatformService).isAppMobile();
  /** The phone app has no other window: it goes on in the area where the notice stands. */
  protected readonly policy = this.isAppMobile ? '../data-protection' : '/data-protection';
  protected readonly currentHost = inject(DOCUMENT).location.host;
  protected readonly company = inject(SETTINGS).company;
}
