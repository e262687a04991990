/*
 * Requests the presence list for the current company and reads the sheet of one employee.
 * exportKtb gathers the company, the user's mail and the level, has presenceRequest build the body
 * from the form, then picks the immediate or the periodic address by its oneShot flag. Both ways
 * end in the same result type, where the presence of a blob tells a file from a request accepted
 * for later.
 */
import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { BackOffice } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DrhUserService } from '@app/records/company/drh-user-service';
import {
  type EmployeeDetails,
  type EmployeeDetailsRecord,
  employeeDetails,
} from './employee-details';
import { type PresenceForm, presenceRequest } from './presence-request';

/**
 * The middle case declares blob as undefined so that a caller can test `result.blob` and then use
 * filename as a string.
 */
export type SpreadsheetExportResult =
  | { success: true; blob: Blob; filename: string }
  | { success: true; blob?: undefined; filename?: undefined }
  | { success: false; data?: unknown };

const exports = '/backoffice/api/ktb';

/** The employees of the company that the HR manager is working for. */
@Injectable({ providedIn: 'root' })
export class DrhEmployeeService {
  private readonly backOffice = inject(BackOffice);
  private readonly storage = inject(LocalStorageService);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly users = inject(DrhUserService);
  private readonly translate = inject(TranslateService);

  /** An immediate request is answered with the file. */
  async exportKtb(form: PresenceForm): Promise<SpreadsheetExportResult> {
    const company = this.hierarchies.getCurrentHierarchy();
    if (!company) return { success: false };
    // The file is sent there. The sign-in may have ended without the profile.
    const profile = this.storage.getData('DrhUser') ? null : await this.users.getProfil();
    // A failed profile call ends the export here, and its result goes back as it is.
    if (profile?.success === false) return profile;
    // The storage is read again after the profile call, so the mail is found only if that call has
    // stored it. The '{}' keeps the parsing from failing on a missing entry; the mail is then sent
    // as an empty string.
    const { mail } = JSON.parse(this.storage.getData('DrhUser') || '{}') as { mail?: string };
    const level = this.hierarchies.getInitialHierarchyTree().at(-1);
    const request = presenceRequest(form, company, mail ?? '', level);
    // oneShot is text, and 'false' would pass a plain truth test, hence the comparison.
    return request.oneShot === 'true' ? this.exportNow(request) : this.exportLater(request);
  }

  /** `employeeId` is the employee's social-security number. */
  getEmployeeData(employeeId: string): Promise<ServiceResult<EmployeeDetails>> {
    return readAnswer(
      this.backOffice.get<EmployeeDetailsRecord>(
        `/backoffice/api/dashboard-rh/employee/details/${pathSegment(employeeId)}`,
        { query: { idHwe: this.hierarchies.getCurrentHierarchy()?.id ?? '' } },
      ),
      (record) => employeeDetails(record, (key) => this.translate.instant(key)),
    );
  }

  private async exportNow(
    request: ReturnType<typeof presenceRequest>,
  ): Promise<SpreadsheetExportResult> {
    const result = await this.backOffice.post<ArrayBuffer | null>(
      `${exports}/immediate/etats-de-presence`,
      request,
      { as: 'arraybuffer' },
    );
    // An empty file counts as a failure even when the call succeeded.
    if (!result.success || !result.data) return { success: false, data: result.data };
    return {
      success: true,
      blob: new Blob([result.data], { type: 'application/vnd.ms-excel' }),
      filename: `${request.libelle} ${request.datePresence}.xls`,
    };
  }

  /** The back office takes the request with a plain "true". */
  private async exportLater(request: object): Promise<SpreadsheetExportResult> {
    const result = await this.backOffice.post(`${exports}/periodic/etats-de-presence`, request);
    // Any body other than the boolean true is a refusal, and is handed back for the caller to deal
    // with.
    return result.data === true ? { success: true } : { success: false, data: result.data };
  }
}
