import { Injectable, inject } from '@angular/core';
import { LocalStorageService } from '../storage/local-storage-service';
import type { LoginRecord } from './login-record';

/** The one way to read and change the stored session record. */
@Injectable({ providedIn: 'root' })
export class SessionRecord {
  private readonly storage = inject(LocalStorageService);

  /** The stored record, or an empty one. */
  readSession<Entry extends LoginRecord>(): Partial<Entry> {
    return (this.storage.getData('login') || {}) as Partial<Entry>;
  }

  /** Changes the record of a running session; a late answer after sign-out brings none back. */
  patchSession<Entry extends LoginRecord>(fields: Partial<Entry>): void {
    const record = this.storage.getData('login');
    if (record) this.storage.saveData('login', { ...record, ...fields });
  }

  /** Sign-in alone may create the record. */
  openSession(fields: Partial<LoginRecord>): void {
    this.storage.saveData('login', { ...this.readSession(), ...fields });
  }
}
