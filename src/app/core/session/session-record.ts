import { Injectable, inject } from '@angular/core';
import { LocalStorageService } from '../storage/local-storage-service';
import type { LoginRecord } from './login-record';

/**
 * The one way to read and change the stored session record. All tabs share it, so each page remembers which
 * session is its own: under another one it sends nothing, and leaves.
 */
@Injectable({ providedIn: 'root' })
export class SessionRecord {
  private readonly storage = inject(LocalStorageService);
  private own = this.id();

  /** The stored record, or an empty one. */
  readSession<Entry extends LoginRecord>(): Partial<Entry> {
    return (this.storage.getData('login') || {}) as Partial<Entry>;
  }

  /** Changes the record of a running session; a late answer after sign-out brings none back. */
  patchSession<Entry extends LoginRecord>(fields: Partial<Entry>): void {
    const record = this.storage.getData('login');
    if (record) this.storage.saveData('login', { ...record, ...fields });
  }

  /** Sign-in alone may create the record. A new token in the middle of a session goes on with it. */
  openSession(fields: Partial<LoginRecord>): void {
    const id = this.id() ?? fields.access_token;
    this.storage.saveData('login', {
      ...this.readSession(),
      toldCompany: undefined,
      ...fields,
      id,
    });
    this.own = id;
  }

  /** Whether the stored session is the page's own. */
  isOwn(): boolean {
    return !!this.own && this.own === this.id();
  }

  /** Whether another tab has ended the page's session, or opened one in its place. */
  isLost(): boolean {
    return !!this.own && !this.isOwn();
  }

  /** A page without a session takes part in the stored one. */
  enter(): boolean {
    this.own ??= this.id();
    return this.isOwn();
  }

  leave(): void {
    this.own = undefined;
  }

  /** Names the stored session, for as long as it lasts. */
  id(): string | undefined {
    const { id, access_token: token } = this.readSession();
    return id ?? token;
  }
}
