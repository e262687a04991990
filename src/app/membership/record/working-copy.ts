import { Injectable, inject } from '@angular/core';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import type { MembershipRecord } from './membership-record';

const key = 'middlewareMembershipUser';

/** The enrolment record as it was last loaded, with what the open step has changed since. */
@Injectable({ providedIn: 'root' })
export class WorkingCopy {
  private readonly storage = inject(LocalStorageService);

  read(): MembershipRecord {
    return JSON.parse(this.storage.getData(key)) as MembershipRecord;
  }

  write(record: MembershipRecord): void {
    this.storage.saveData(key, record);
  }
}
