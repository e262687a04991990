import { Injectable, inject } from '@angular/core';
import { PhoneBridge } from '../platform/phone-bridge';
import { SessionRecord } from './session-record';
import { UserService } from './user-service';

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
  private readonly session = inject(SessionRecord);
  private readonly users = inject(UserService);

  /** Nothing when there is none, or none that can be read. */
  async read(): Promise<SecureLoginRecord | null> {
    try {
      return JSON.parse((await this.phone.getSecret('login')) ?? '') as SecureLoginRecord;
    } catch {
      return null;
    }
  }

  /** That of whoever is signed in: a phone that refused to keep them may still hold somebody else. */
  async readOwn(): Promise<SecureLoginRecord | null> {
    const record = await this.read();
    const login = this.users.getNineNumbersZephLoginOrLowerLogin(record?.username ?? '');
    return login === this.session.id() ? record : null;
  }

  /** Whole records only: a field that a screen does not know stays. */
  write(record: SecureLoginRecord): Promise<void> {
    return this.phone.setSecret('login', JSON.stringify(record));
  }

  /** The member signs in otherwise from now on. If the phone refuses to keep that, they type it once more. */
  async change(fields: Partial<Pick<SecureLoginRecord, 'username' | 'password'>>): Promise<void> {
    const record = await this.readOwn();
    if (record) await this.write({ ...record, ...fields }).catch(() => undefined);
  }
}
