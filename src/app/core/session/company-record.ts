import { Injectable, inject } from '@angular/core';
import { ActionsSubject } from '@ngrx/store';
import { LocalStorageService } from '../storage/local-storage-service';
import { TabStorage } from '../storage/tab-storage';
import { sessionEnded } from '../store/session-ended';
import { SessionRecord } from './session-record';

/** What the choice of a company leaves in the storage. The company is written last: a tab that waits for it finds all. */
const keys = [
  'DrhHierarchyTree',
  'DrhInitialHierarchyTree',
  'DrhHierarchyPermissions',
  'hierarchyId',
  'idMeq',
  'DrhCurrentHierarchy',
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
  private readonly tab = inject(TabStorage);
  private readonly session = inject(SessionRecord);
  private own?: CompanyEntries;

  constructor() {
    inject(ActionsSubject).subscribe(({ type }) => {
      if (type !== sessionEnded.type) return;
      this.own = undefined;
      this.tab.remove(ofTab);
    });
  }

  /** Nothing before a company was chosen. */
  readCompany<Company extends { isBenefits?: boolean }>(): Company | undefined {
    const company = this.read('DrhCurrentHierarchy');
    try {
      return JSON.parse(company) as Company;
    } catch {
      return undefined;
    }
  }

  read(key: keyof CompanyEntries): string {
    const entries = this.own ?? this.beforeReload() ?? this.stored();
    if (!this.own && entries.DrhCurrentHierarchy) this.keep(entries);
    return this.own?.[key] ?? '';
  }

  write(entries: Partial<Record<keyof CompanyEntries, unknown>>): void {
    this.putBack();
    keys.filter((key) => key in entries).forEach((key) => this.storage.saveData(key, entries[key]));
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
    this.tab.write(ofTab, { session: this.session.id(), own });
  }

  private beforeReload(): CompanyEntries | undefined {
    const kept = this.tab.read<{ session?: string; own: CompanyEntries }>(ofTab);
    return kept?.session && kept.session === this.session.id() ? kept.own : undefined;
  }
}
