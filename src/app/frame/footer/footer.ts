import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { ConsentService } from '@app/core/consent/consent-service';
import { PlatformService } from '@app/core/platform/platform-service';
import { BrandLogo } from '../logos/brand-logo';

/** Bottom of the web pages: the app, legal and help links, the cookie choices. */
@Component({
  selector: 'quorvane-footer',
  imports: [BrandLogo, RouterLink, TranslatePipe],
  templateUrl: './footer.html',
  styleUrls: ['./footer-bar.scss', './footer.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Footer {
  /** Inside the member area, contact and useful links stay there. */
  readonly connected = input(false);

  private readonly consent = inject(ConsentService);
  protected readonly isSandrel = inject(PlatformService).isSandrel();
  protected readonly currentLang = inject(TranslateService).currentLang;
  protected readonly stores = inject(SETTINGS).storePages;

  protected openCookiePanel(): void {
    this.consent.openPanel();
  }
}
