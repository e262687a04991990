import { Injectable, inject, signal } from '@angular/core';
import { offlineCard } from '@app/core/pdf/offline-card';
import { PDFService } from '@app/core/pdf/pdf-service';
import { type BiometricKind, PhoneBridge } from '@app/core/platform/phone-bridge';
import { SecureLogin, type SecureLoginRecord } from '@app/core/session/secure-login';
import { LoginPage } from './login-page';

/** What the phone remembers of the last member, and how it recognises them. */
@Injectable()
export class PhoneSignIn {
  private readonly page = inject(LoginPage);
  private readonly phone = inject(PhoneBridge);
  private readonly secureLogin = inject(SecureLogin);
  private readonly pdf = inject(PDFService);
  private readonly loginSS = signal<SecureLoginRecord | null>(null);

  readonly isFirstAppConnection = signal(true);
  readonly biometricMethod = signal<SecureLoginRecord['biometricMethod']>('');
  /** The third-party-payment card that the phone keeps for times without a connection. */
  readonly hasStoredTpCard = signal(false);

  async start(): Promise<void> {
    // It is for times when nothing else works.
    void this.pdf
      .checkPdfFromMobileDevice(offlineCard)
      .then((hasCard) => this.hasStoredTpCard.set(hasCard));
    const [kind, record, firstConnection] = await Promise.all([
      this.phone.biometricKind().catch((): BiometricKind => 'none'),
      this.secureLogin.read(),
      this.phone.getSecret('firstMobileConnectionBis').catch(() => null),
    ]);
    this.biometricMethod.set(kind === 'none' ? '' : kind);
    this.loginSS.set(record);
    this.isFirstAppConnection.set(!record && !firstConnection);
  }

  hasBiometricAuth(): boolean {
    const record = this.loginSS();
    return (
      !this.isFirstAppConnection() &&
      !!this.biometricMethod() &&
      !!record?.username &&
      record.biometricAllowed === true
    );
  }

  /** The stored member, once the phone has recognised the person who holds it. */
  async recognise(): Promise<SecureLoginRecord | null> {
    const record = this.loginSS();
    const known = !!record && (await this.phone.verifyPerson(this.page.brand).catch(() => false));
    return known ? record : null;
  }

  /**
   * Writes the member who signed in. The choices about biometric sign-in are a person's own: whoever holds
   * the phone would otherwise open the space of somebody who has signed in on it once. The card that it keeps
   * is theirs as well.
   */
  async remember(username: string, password: string): Promise<void> {
    if (!this.page.isAppMobile) return;
    const former = this.loginSS();
    const isOther = !!former && former.username !== username;
    if (isOther) {
      this.hasStoredTpCard.set(false);
      await this.pdf.clearDeviceDataFile(offlineCard);
    }
    const record = {
      ...(!isOther && former),
      username,
      password,
      biometricMethod: this.biometricMethod(),
    };
    this.loginSS.set(record);
    // Serves the next sign-in alone: this one goes on where the phone refuses to keep anything.
    await this.secureLogin.write(record).catch(() => undefined);
  }
}
