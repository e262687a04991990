/*
 * Sends people from an outdated phone app to the store that can update it. The template puts one
 * button in the closed frame, and its click builds a store address from the application's
 * identifiers. The host of the iOS address comes from the settings, the identifiers from the
 * environment.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { SETTINGS } from '@app/core/configuration/settings';
import { PlatformService } from '@app/core/platform/platform-service';
import { ClosedFrame } from '../closed-frame/closed-frame';

/** The phone app is too old to go on, and has to be updated. */
@Component({
  selector: 'quorvane-app-maintenance-version',
  imports: [ClosedFrame, TranslatePipe],
  template: `
    <quorvane-closed-frame
      [heading]="'site.maintenance.content.appversion.title' | translate"
      picture="/assets/images/onboarding/login_quorvane.png"
    >
      <button type="button" class="btn btn-primary" (click)="openWebSite()">
        {{ 'site.maintenance.content.appversion.button' | translate }}
      </button>
    </quorvane-closed-frame>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppMaintenanceVersion {
  private readonly platform = inject(PlatformService);
  private readonly environment = inject(ENVIRONMENT);
  /**
   * Only the host of the configured store page is kept, because the click puts its own scheme and
   * path around it. The URL constructor throws on an address that is not absolute, and the
   * component could then not be created.
   */
  private readonly appStore = new URL(inject(SETTINGS).storePages.ios).host;

  /** Opens the app's page in the phone's own store. */
  protected openWebSite(): void {
    // In a browser there is no store app to open, so the click does nothing.
    if (!this.platform.isAppMobile()) return;
    const { applicationId, ios } = this.environment;
    // With an iOS appId of 42 the address ends in id42. Every phone that is not iOS takes the
    // market address, which needs the applicationId alone.
    this.platform.openUrlInExternalBrowser(
      this.platform.isIOS()
        ? `itms-apps://${this.appStore}/app/${applicationId}/id${ios.appId}`
        : `market://details?id=${applicationId}`,
    );
  }
}
