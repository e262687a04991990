import { Injectable, inject } from '@angular/core';
import { PhoneBridge } from '../platform/phone-bridge';
import { LocalStorageService } from '../storage/local-storage-service';

/** Kept in the phone's own protected store, for the sign-in by fingerprint or face. */
export interface SecureLoginRecord {
  username: string;
  password: string;
  biometricMethod: '' | 'finger' | 'face';
  /** Absent until the member has answered. */
  biometricAllowed?: boolean;
  forbidBiometricAllowedPopup?: boolean;
}

/** Storage key, until the session ends: the phone has not kept whoever signed in, but may hold somebody else. */
const notKept = 'secureLoginNotKept';

/** The one way to read and write what the phone keeps of the last member. */
@Injectable({ providedIn: 'root' })
export class SecureLogin {
  private readonly phone = inject(PhoneBridge);
  private readonly storage = inject(LocalStorageService);

  /** Nothing when there is none, or none that can be read. */
  async read(): Promise<SecureLoginRecord | null> {
    if (this.storage.getData(notKept)) return null;
    try {
      return JSON.parse((await this.phone.getSecret('login')) ?? '') as SecureLoginRecord;
    } catch {
      return null;
    }
  }

  /** For the next sign-in alone: this one goes on where the phone refuses to keep anything. */
  async remember(record: SecureLoginRecord): Promise<void> {
    this.storage.removeData(notKept);
    await this.write(record).catch(() => this.storage.saveData(notKept, true));
  }

  /** Whole records only: a field that a screen does not know stays. */
  write(record: SecureLoginRecord): Promise<void> {
    return this.phone.setSecret('login', JSON.stringify(record));
  }
}
