import { Injectable, inject } from '@angular/core';
import { PhoneBridge } from '../platform/phone-bridge';

/** Kept in the phone's own protected store, for the sign-in by fingerprint or face. */
export interface SecureLoginRecord {
  username: string;
  password: string;
  biometricMethod: '' | 'finger' | 'face';
  /** Absent until the member has answered. */
  biometricAllowed?: boolean;
  forbidBiometricAllowedPopup?: boolean;
}

/** The one way to read and write what the phone keeps of the last member. */
@Injectable({ providedIn: 'root' })
export class SecureLogin {
  private readonly phone = inject(PhoneBridge);
  /** The phone has not kept whoever signed in: what it still has may be of somebody else. */
  private isOutdated = false;

  /** Nothing when there is none, or none that can be read. */
  async read(): Promise<SecureLoginRecord | null> {
    if (this.isOutdated) return null;
    try {
      return JSON.parse((await this.phone.getSecret('login')) ?? '') as SecureLoginRecord;
    } catch {
      return null;
    }
  }

  /** For the next sign-in alone: this one goes on where the phone refuses to keep anything. */
  async remember(record: SecureLoginRecord): Promise<void> {
    this.isOutdated = await this.write(record).then(
      () => false,
      () => true,
    );
  }

  /** Whole records only: a field that a screen does not know stays. */
  write(record: SecureLoginRecord): Promise<void> {
    return this.phone.setSecret('login', JSON.stringify(record));
  }
}
