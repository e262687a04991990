import type { HttpErrorResponse } from '@angular/common/http';
import { DOCUMENT, DestroyRef, Injectable, inject } from '@angular/core';
import { type ActivatedRouteSnapshot, Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from '../configuration/environment';
import { SETTINGS } from '../configuration/settings';
import { BackOffice, type Reply } from '../http/back-office';
import { serverErrorBody } from '../http/server-error-body';
import { PopupService } from '../popup/popup-service';
import { UserService } from '../session/user-service';
import { withTexts } from '../translation/with-texts';
import { type BrowserInfo, readBrowser } from './browser-info';
import { isAndroidDevice, isIosDevice, isPhoneApp } from './device';

export interface MaintenanceStatus {
  isMaintenance: boolean;
  message: string;
}

const scriptProtocols = ['javascript:', 'data:', 'vbscript:'];

/** Answers where the application runs, and for whom: platform, brand, edition and space. */
@Injectable({ providedIn: 'root' })
export class PlatformService {
  private readonly environment = inject(ENVIRONMENT);
  private readonly loginDomains = inject(SETTINGS).loginDomains;
  private readonly userService = inject(UserService);
  private readonly popups = inject(PopupService);
  private readonly translate = inject(TranslateService);
  private readonly router = inject(Router);
  private readonly backOffice = inject(BackOffice);
  private readonly window = inject(DOCUMENT).defaultView!;
  private readonly application = inject(DestroyRef);

  /** Inside the phone application, not merely on a phone. */
  isAppMobile(): boolean {
    return isPhoneApp(this.window);
  }

  /** On a phone or tablet, its browser included. */
  isMobile(): boolean {
    return isIosDevice(this.window) || isAndroidDevice(this.window);
  }

  isIOS(): boolean {
    return this.isAppMobile() && isIosDevice(this.window);
  }

  isAndroid(): boolean {
    return this.isAppMobile() && isAndroidDevice(this.window);
  }

  isSafari(): boolean {
    return /^((?!chrome|android).)*safari/i.test(this.window.navigator.userAgent);
  }

  isApple(): boolean {
    return this.isIOS() || this.isSafari();
  }

  getBrowser(): BrowserInfo {
    return readBrowser(this.window.navigator);
  }

  getVersion(): string {
    return this.environment.version;
  }

  isSandrel(): boolean {
    return this.environment.brand === 'sandrel';
  }

  /** The brand as people read it. */
  getBrandName(): string {
    return this.isSandrel() ? 'Sandrel' : 'Quorvane';
  }

  /** The brand as addresses of the back office name it. */
  brandCode(): 'Sd' | 'Qa' {
    return this.isSandrel() ? 'Sd' : 'Qa';
  }

  isQuorvane(): boolean {
    return this.environment.brand === 'nelvora';
  }

  /** Whether the employee who is signed in has the edition for people abroad. */
  isBenefits(): boolean {
    return this.userService.isBenefitsUser();
  }

  /** Whether this is an address of that edition, whoever is signed in. */
  isBenefitsUrl(): boolean {
    return this.isDrhBenefitPlatform() || this.isSalarieBenefitPlatform();
  }

  /** Whether a configured address is the page's own; an empty one is nobody's. */
  isSameUrl(address: string): boolean {
    const { protocol, host } = this.window.location;
    return address.startsWith(`${protocol}//${host}`);
  }

  isDrhPlatform(): boolean {
    return this.isDrhPlatformBis() || this.isDrhBenefitPlatform();
  }

  isDrhPlatformBis(): boolean {
    return this.isSameUrl(this.environment.drhWebAppUrl);
  }

  isDrhBenefitPlatform(): boolean {
    return this.isSameUrl(this.environment.drhWebAppUrlQB);
  }

  isSalariePlatform(): boolean {
    return this.isSameUrl(this.environment.webAppUrl);
  }

  isSalarieBenefitPlatform(): boolean {
    return this.isSameUrl(this.environment.webAppUrlQB);
  }

  /** The login domain that the gateway expects before a user name. */
  getDomain(): string {
    const { hr, sandrelHr, employee, sandrelEmployee } = this.loginDomains;
    if (this.isDrhPlatform()) return this.isSandrel() ? sandrelHr : hr;
    return this.isSandrel() ? sandrelEmployee : employee;
  }

  /** Names the running front end to the back office, for instance QUORVANE_SAL_WEB. */
  getFrontCode(): string {
    return [this.frontBrand(), this.frontSpace(), this.frontPlatform()].join('_');
  }

  /**
   * The maintenance check. A popup tells of its failure, unless `quiet` or the page that asked is gone.
   * Rejects under an address that is none of the application's: there is nothing to ask for.
   */
  async getMaintenance(
    quiet = false,
    page = this.application,
  ): Promise<Reply<MaintenanceStatus | null>> {
    const frontCode = this.getFrontCode();
    const reply = await this.backOffice.get<MaintenanceStatus | null>(
      `/backoffice/api/maintenance/check/${encodeURIComponent(frontCode)}`,
      { open: true },
    );
    if (!reply.success && !quiet && !page.destroyed) this.tellOfCheck(reply.data, frontCode);
    return reply;
  }

  /** Without a clear answer the site counts as closed; a phone may simply be offline. */
  async ifMaintenance(action: () => void, page = this.application): Promise<void> {
    const reply = await this.getMaintenance(false, page).catch(() => null);
    if (page.destroyed || (this.isAppMobile() && reply?.status === 0)) return;
    const isOpen = reply?.success && reply.status === 200 && !reply.data?.isMaintenance;
    if (!isOpen) action();
  }

  /** The error service stands on this one and cannot be asked from here. */
  showErrorWithoutErrorService(message: string): void {
    void this.popups.showPopup(this.translate.instant('generic.errorTitle'), message, '');
  }

  /** Opens any address but one that would run in this page; the app stores have schemes of their own. */
  openUrlInExternalBrowser(address: string, newTab = false): void {
    const { protocol } = new URL(address, this.window.location.href);
    if (scriptProtocols.includes(protocol)) return;
    if (this.isIOS()) {
      setTimeout(() => this.window.open(address, '_top', 'location=yes'), 50);
    } else if (this.isAndroid()) {
      this.window.open(address, '_blank', 'location=yes');
    } else {
      const tab = newTab && this.window.open(address, '_blank');
      // Another site could put a false login page into this tab.
      if (tab) tab.opener = null;
      // Browsers refuse a new tab when the press that asked for it is long past.
      else this.window.open(address, '_self');
    }
  }

  redirectIfIE(): void {
    if (!this.isDrhPlatform() && /trident/i.test(this.window.navigator.userAgent)) {
      void this.router.navigateByUrl('/prevent-ie');
    }
  }

  /** Title of the phone header over a page. */
  getTitleAppMobile({ data }: ActivatedRouteSnapshot): string {
    return this.translate.instant(data['phoneTitle'] ?? 'employeeArea.appMobile.title.home');
  }

  private tellOfCheck(failure: HttpErrorResponse, frontCode: string): void {
    const isUnknown =
      failure.status === 404 && serverErrorBody(failure).errorCode === 'UNKNOWN_FRONT_CODE';
    withTexts(this.translate, () =>
      this.showErrorWithoutErrorService(
        isUnknown
          ? `Unknown front code ${frontCode}.`
          : this.translate.instant('generic.errorMessage'),
      ),
    );
  }

  private frontBrand(): string {
    if (this.isBenefitsUrl()) return 'BENEFITS';
    if (this.isSandrel()) return 'SANDREL';
    if (this.isQuorvane()) return 'QUORVANE';
    throw new Error('Could not find brand.');
  }

  private frontSpace(): string {
    if (this.isDrhPlatform()) return 'RH';
    if (this.isSalariePlatform() || this.isSalarieBenefitPlatform() || this.isAppMobile()) {
      return 'SAL';
    }
    throw new Error('Could not find espace.');
  }

  private frontPlatform(): string {
    if (this.isAndroid()) return 'ANDROID';
    if (this.isIOS()) return 'IOS';
    if (this.isAppMobile()) throw new Error('Could not find platform.');
    return 'WEB';
  }
}
