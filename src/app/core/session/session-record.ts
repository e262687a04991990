import { Injectable, inject } from '@angular/core';
import { Subject } from 'rxjs';
import { LocalStorageService } from '../storage/local-storage-service';
import { TabStorage, typedAnswers } from '../storage/tab-storage';
import type { LoginRecord } from './login-record';

export const signedOut = 'signedOut';

/** Where a tab was, or was asked to lead. */
interface Place {
  address: string;
  /** Who was there; nobody for a link that found no session. */
  person?: string;
}

/**
 * The one way to read and change the stored session record. All tabs share it. It belongs to a person, however
 * often they sign in; so does each tab, to the last who was signed in there:
 *
 * | the stored session is      | a page at work | the login page, after a session |
 * | -------------------------- | -------------- | ------------------------------- |
 * | that of the tab's person   | goes on        | leads back                      |
 * | somebody else's, or nobody's | leaves       | stays                           |
 *
 * What was typed there waits for its person, until they sign out or somebody else signs in, in whichever tab.
 */
@Injectable({ providedIn: 'root' })
export class SessionRecord {
  private readonly storage = inject(LocalStorageService);
  private readonly tab = inject(TabStorage);
  /** Whose session the page works with. */
  private own = this.tab.read<string>('person') ?? this.id();
  /** The page's session is over, for this page at least. */
  readonly left = new Subject<void>();

  /** The stored record, or an empty one. */
  readSession<Entry extends LoginRecord>(): Partial<Entry> {
    return (this.storage.getData('login') || {}) as Partial<Entry>;
  }

  /** Changes the record of a running session; a late answer after sign-out brings none back. */
  patchSession<Entry extends LoginRecord>(fields: Partial<Entry>): void {
    const record = this.storage.getData('login');
    if (record) this.storage.saveData('login', { ...record, ...fields });
  }

  /** Sign-in alone may create the record. The tab is that person's from here on. */
  openSession(fields: Partial<LoginRecord>): void {
    this.storage.removeData(signedOut);
    const id = fields.id ?? this.id() ?? fields.access_token;
    this.storage.saveData('login', {
      ...this.readSession(),
      toldCompany: undefined,
      ...fields,
      id,
    });
    if (id) this.take(id);
  }

  /** Whether the stored session is the page's own. */
  isOwn(): boolean {
    return !!this.own && this.own === this.id();
  }

  /** Whether another tab has ended the page's session, or opened one in its place. */
  isLost(): boolean {
    return !!this.own && !this.isOwn();
  }

  /** Whether the tab was this person's last. */
  isTabOf(person: string): boolean {
    return this.tab.read('person') === person;
  }

  /** A page takes part in the stored session, unless the tab is somebody else's. */
  enter(): boolean {
    const id = this.id();
    const person = this.own ?? this.tab.read('person') ?? id;
    if (id && person === id) this.take(id);
    return this.isOwn();
  }

  /** The page works with no session any more. Given its address, its person can go on there. */
  leave(address?: string): void {
    this.dropTyped();
    const person = this.own;
    if (!person) return;
    if (address) this.tab.write('place', { address, person } satisfies Place);
    this.own = undefined;
    this.left.next();
  }

  /** People have ended the session themselves: in no tab does anything wait for them, and this one is nobody's. */
  signOut(): void {
    this.storage.saveData(signedOut, true);
    this.tab.remove('person');
    this.tab.remove('place');
  }

  /** Whether what waits in this tab waits in vain. */
  isGivenUp(): boolean {
    const id = this.id();
    return id ? !this.isTabOf(id) : !!this.storage.getData(signedOut);
  }

  /** What was typed here goes once it waits in vain. */
  dropTyped(): void {
    if (this.isGivenUp()) this.tab.remove(typedAnswers);
  }

  /** For whoever signs in next in this tab. */
  keepLink(address: string): void {
    this.tab.write('place', { address } satisfies Place);
  }

  /** Whether the person who had to leave here is signed in again. */
  isBack(): boolean {
    const person = this.tab.read<Place>('place')?.person;
    return !!person && person === this.id();
  }

  /** Where somebody had to leave here; empty for nowhere. */
  leftAt(): string {
    const place = this.tab.read<Place>('place');
    return place?.person ? place.address : '';
  }

  /** Where whoever has signed in goes on; empty for nowhere. */
  takePlace(): string {
    const place = this.tab.read<Place>('place');
    this.tab.remove('place');
    return place && (place.person ?? this.id()) === this.id() ? place.address : '';
  }

  /** Names whose the stored session is. */
  id(): string | undefined {
    const { id, access_token: token } = this.readSession();
    return id ?? token;
  }

  private take(id: string): void {
    this.dropTyped();
    this.own = id;
    this.tab.write('person', id);
  }
}
