import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/session/user-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import type { MembershipRecord } from './membership-record';

const key = 'middlewareMembershipUser';

/** The enrolment record as it was last loaded, with what the open step has changed since. */
@Injectable({ providedIn: 'root' })
export class WorkingCopy {
  private readonly storage = inject(LocalStorageService);
  private readonly users = inject(UserService);
  /** All tabs share the storage, and an HR manager may enrol somebody else in each. */
  private ofThisTab = '';

  read(): MembershipRecord {
    const text = (this.users.isDrhUser() && this.ofThisTab) || this.storage.getData(key);
    return JSON.parse(text) as MembershipRecord;
  }

  write(record: MembershipRecord): void {
    this.ofThisTab = JSON.stringify(record);
    this.storage.saveData(key, record);
  }
}
