/*
 * Reads the member's saved login record, offers biometric sign-in if the record allows it, and
 * writes the answer back. The record is the only memory between offers: biometricAllowed holds the
 * last answer, and forbidBiometricAllowedPopup ends the offers. The popup's callback works on the
 * record as it was read before the popup, which is how a second refusal is recognised.
 */
import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { UIService } from '@app/core/popup/ui-service';
import { SecureLogin, type SecureLoginRecord } from '@app/core/session/secure-login';
import { LocalStorageService } from '@app/core/storage/local-storage-service';

/** Offers members of the phone app to sign in with their face or a finger from now on. */
@Injectable({ providedIn: 'root' })
export class BiometricOffer {
  private readonly secureLogin = inject(SecureLogin);
  private readonly storage = inject(LocalStorageService);
  private readonly platform = inject(PlatformService);
  private readonly translate = inject(TranslateService);
  private readonly ui = inject(UIService);

  async getLoginInSS(): Promise<void> {
    this.toggleBiometricPopup(await this.secureLogin.readOwn());
  }

  toggleBiometricPopup(record: SecureLoginRecord | null): void {
    if (!record?.biometricMethod) return;
    // A biometricAllowed of false does not stop here, so a member who has refused once is asked
    // again.
    if (record.biometricAllowed || record.forbidBiometricAllowedPopup) return;

    const { biometricMethod } = record;
    const text = (name: string): string =>
      this.translate.instant(`employeeArea.popup.${biometricMethod}.${name}`);
    // Every method other than "face" gets the touch picture.
    const picture = `${biometricMethod === 'face' ? 'faceid' : 'touchid'}_quorvane.png`;
    this.ui.showMobilePopupChoice(
      `<img src="assets/images/onboarding/${picture}"><h3>${text('title')}</h3>` +
        text(this.platform.isSandrel() ? 'text.sandrel' : 'text'),
      [
        { text: this.translate.instant('Non'), cssClass: 'custom-cancel', role: 'cancel' },
        { text: text('active'), cssClass: 'custom', role: 'confirm' },
        { text: this.translate.instant('employeeArea.popup.later'), cssClass: 'link' },
      ],
      ({ role }) => {
        if (role === 'confirm') {
          this.storage.saveData('rememberMe.emailAddress', record.username);
          return this.toggleBiometricAllowed(record, true);
        }
        // Roles other than "confirm" and "cancel" write nothing, so the same offer can come again.
        return role === 'cancel' ? this.toggleBiometricAllowed(record, false) : undefined;
      },
    );
  }

  /** The second refusal ends the offers for good. */
  async toggleBiometricAllowed(record: SecureLoginRecord, allowed: boolean): Promise<void> {
    // The first refusal finds no earlier false and only writes one; the next finds that false and
    // sets the ban too. A refusal after any other value counts as a first one.
    const isSecondRefusal = !allowed && record.biometricAllowed === false;
    // Spreading false adds no field, so without a second refusal the record keeps whatever ban it
    // had.
    await this.secureLogin.write({
      ...record,
      biometricAllowed: allowed,
      ...(isSecondRefusal && { forbidBiometricAllowedPopup: true }),
    });
  }
}
