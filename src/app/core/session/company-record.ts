import { Injectable, inject } from '@angular/core';
import { ActionsSubject } from '@ngrx/store';
import { LocalStorageService } from '../storage/local-storage-service';
import { sessionEnded } from '../store/session-ended';

/**
 * The one way to read the company that an HR manager works for. It stays the same for the whole life of a page,
 * also while another one is opened, so that whatever the page sends is about the company that it shows.
 */
@Injectable({ providedIn: 'root' })
export class CompanyRecord {
  private readonly storage = inject(LocalStorageService);
  /** As it was stored when the page first asked. */
  private own = '';

  constructor() {
    inject(ActionsSubject).subscribe(({ type }) => {
      if (type === sessionEnded.type) this.own = '';
    });
  }

  /** Nothing before a company was chosen. */
  readCompany<Company extends { isBenefits?: boolean }>(): Company | undefined {
    this.own ||= this.storage.getData('DrhCurrentHierarchy');
    return this.own ? (JSON.parse(this.own) as Company) : undefined;
  }

  /** Whether another company was opened since, here or in another tab: then the page has to load anew. */
  isOutdated(): boolean {
    return !!this.own && this.own !== this.storage.getData('DrhCurrentHierarchy');
  }
}
