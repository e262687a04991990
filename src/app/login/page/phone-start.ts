import { DestroyRef, Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { offlineCard } from '@app/core/pdf/offline-card';
import { PDFService } from '@app/core/pdf/pdf-service';
import { PlatformService } from '@app/core/platform/platform-service';
import { UIService } from '@app/core/popup/ui-service';
import { PropertyService } from '@app/core/reference/property-service';
import { isFalse } from '@app/core/reference/values';
import { PhoneSignIn } from './phone-sign-in';

/** Whether a version written like "36.11.01" comes before another, number by number. */
export function isOlderVersion(version: string, minimum: string): boolean {
  if (!minimum.includes('.')) return Number(version.replaceAll('.', '')) < Number(minimum);
  const numbers = version.split('.').map(Number);
  const wanted = minimum.split('.').map(Number);
  const different = wanted.findIndex((number, place) => number !== (numbers[place] ?? 0));
  return different >= 0 && (numbers[different] ?? 0) < wanted[different];
}

/** What the login page does only in the phone app. */
@Injectable()
export class PhoneStart {
  private readonly platform = inject(PlatformService);
  private readonly phoneSignIn = inject(PhoneSignIn);
  private readonly properties = inject(PropertyService);
  private readonly pdf = inject(PDFService);
  private readonly ui = inject(UIService);
  private readonly router = inject(Router);
  private readonly destroyRef = inject(DestroyRef);

  async start(): Promise<void> {
    this.ui.iosStatusBarTextStyle('light');
    await Promise.all([this.phoneSignIn.start(), this.checkVersion()]);
  }

  /** Shows the card kept on the phone; no sign-in needed. */
  getTpCard(): void {
    void this.pdf.openPdfFromMobileDevice(offlineCard);
  }

  /** An outdated app has to be updated first, and the space may be closed to phones. */
  private async checkVersion(): Promise<void> {
    const { platform } = this;
    const system = platform.isAndroid() ? 'Android' : platform.isIOS() ? 'IOS' : 'Mobile';
    const [minimum, isOpen] = await Promise.all([
      this.properties.get(`versionMinimum${system}`, true),
      this.properties.get('ora', true),
    ]);
    // Whoever has signed in before the answers came stays there.
    if (this.destroyRef.destroyed) return;
    if (typeof minimum === 'string' && isOlderVersion(platform.getVersion(), minimum)) {
      await this.router.navigateByUrl('/maintenance-app-version');
    } else if (isFalse(isOpen)) await this.router.navigateByUrl('/maintenance-app-mobile');
  }
}
