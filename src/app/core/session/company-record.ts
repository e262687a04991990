import { Injectable, inject } from '@angular/core';
import { ActionsSubject } from '@ngrx/store';
import { LocalStorageService } from '../storage/local-storage-service';
import { sessionEnded } from '../store/session-ended';
import { SessionRecord } from './session-record';

/** What the choice of a company leaves in the storage. */
const keys = [
  'DrhCurrentHierarchy',
  'DrhHierarchyTree',
  'DrhInitialHierarchyTree',
  'DrhHierarchyPermissions',
  'hierarchyId',
  'idMeq',
] as const;

type CompanyEntries = Record<(typeof keys)[number], string>;

/** Under which each tab keeps its own, with the session that they belong to. */
const ofTab = 'company';

/**
 * The one way to read and change what is stored about the company that an HR manager works for. All tabs share
 * the storage, but each keeps its company: what it shows and sends is about that one, whatever others open.
 */
@Injectable({ providedIn: 'root' })
export class CompanyRecord {
  private readonly storage = inject(LocalStorageService);
  private readonly session = inject(SessionRecord);
  private own?: CompanyEntries;

  constructor() {
    inject(ActionsSubject).subscribe(({ type }) => {
      if (type !== sessionEnded.type) return;
      this.own = undefined;
      sessionStorage.removeItem(ofTab);
    });
  }

  /** Nothing before a company was chosen. */
  readCompany<Company extends { isBenefits?: boolean }>(): Company | undefined {
    return parse<Company>(() => this.read('DrhCurrentHierarchy'));
  }

  read(key: keyof CompanyEntries): string {
    if (!this.own && this.storage.getData('DrhCurrentHierarchy')) {
      this.keep(this.beforeReload() ?? this.stored());
    }
    return this.own?.[key] ?? '';
  }

  write(entries: Partial<Record<keyof CompanyEntries, unknown>>): void {
    this.putBack();
    Object.entries(entries).forEach(([key, value]) => this.storage.saveData(key, value));
    this.keep(this.stored());
  }

  /** Makes the tab's company the stored one: pages that are opened from here are about it too. */
  putBack(): void {
    const { own } = this;
    if (!own || !this.session.isOwn()) return;
    keys
      .filter((key) => own[key] !== this.storage.getData(key))
      .forEach((key) => this.storage.saveData(key, own[key]));
  }

  private stored(): CompanyEntries {
    const entries = keys.map((key) => [key, this.storage.getData(key)]);
    return Object.fromEntries(entries) as CompanyEntries;
  }

  private keep(own: CompanyEntries): void {
    this.own = own;
    const kept = JSON.stringify({ session: this.session.id(), own });
    sessionStorage.setItem(ofTab, this.storage.encrypt(kept));
  }

  private beforeReload(): CompanyEntries | undefined {
    const kept = parse<{ session?: string; own: CompanyEntries }>(() =>
      this.storage.decrypt(sessionStorage.getItem(ofTab)!),
    );
    return kept?.session && kept.session === this.session.id() ? kept.own : undefined;
  }
}

/** Nothing for what is absent or unreadable. */
function parse<Value>(read: () => string): Value | undefined {
  try {
    return JSON.parse(read()) as Value;
  } catch {
    return undefined;
  }
}
