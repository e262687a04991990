/*
 * Links to the legal pages, shows the app's version and offers a button that wipes what the app
 * remembers. In the phone app the wipe goes through the phone's secrets, then the stored card,
 * then the session and the remembered address; in a browser only the last step applies. It ends on
 * the login page either way, unless the secrets could not be cleared.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { offlineCard } from '@app/core/pdf/offline-card';
import { PDFService } from '@app/core/pdf/pdf-service';
import { PhoneBridge } from '@app/core/platform/phone-bridge';
import { PlatformService } from '@app/core/platform/platform-service';
import { UserService } from '@app/core/session/user-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { Page } from '@app/ui/page/page';
import { Row } from './row';
import { Rows } from './rows';

/** The legal pages, the version, and the way to make the app forget everything. */
@Component({
  selector: 'quorvane-app-account-about',
  imports: [Page, RouterLink, Row, Rows, TranslatePipe],
  template: `
    <quorvane-page heading="employeeArea.app.account.about">
      <quorvane-rows>
        <a quorvaneRow heading="footer.extra.terms" routerLink="/mon-espace/terms"></a>
        <a quorvaneRow heading="footer.personal.data" routerLink="/mon-espace/data-protection"></a>
        <div quorvaneRow heading="footer.app-version">{{ APP_VERSION }}</div>
      </quorvane-rows>
      <button type="button" class="btn btn-secondary btn-block" (click)="emptyDataCache()">
        {{ 'footer.emptyDataCache' | translate }}
      </button>
    </quorvane-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class About {
  private readonly platform = inject(PlatformService);
  private readonly phone = inject(PhoneBridge);
  private readonly pdf = inject(PDFService);
  private readonly user = inject(UserService);
  private readonly storage = inject(LocalStorageService);
  private readonly router = inject(Router);

  /**
   * Field initialisers run from top to bottom, so platform has to be declared above this line and
   * the next.
   */
  protected readonly APP_VERSION = this.platform.getVersion();
  private readonly isAppMobile = this.platform.isAppMobile();

  /** All or nothing: what the phone protects goes first, as only that can fail. */
  protected async emptyDataCache(): Promise<void> {
    if (this.isAppMobile) {
      try {
        // Awaited before anything else is touched: if it rejects, the return below leaves the
        // card, the session and the remembered address as they were, and the member stays logged
        // in.
        await this.phone.clearSecrets();
      } catch {
        await this.phone.alert('The cache is not emptied');
        return;
      }
      await this.pdf.clearDeviceDataFile(offlineCard);
    }
    // Shared by phone and browser, hence outside the condition.
    this.emptyLocalStorage();
    if (this.isAppMobile) await this.phone.alert('The cache is emptied');
  }

  /**
   * Does more than clear storage: it also ends the session and starts the move to the login page,
   * without waiting for that to finish.
   */
  private emptyLocalStorage(): void {
    this.user.logout();
    this.storage.removeData('rememberMe.emailAddress');
    void this.router.navigateByUrl('/login');
  }
}
