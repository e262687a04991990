import { Injectable, inject } from '@angular/core';
import { BackOffice } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { readRecords } from '@app/core/load/read-records';
import { type HierarchyPathEntry, firmIdOf } from '@app/records/company/drh-hierarchy';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import type { MovementList } from './movement-lists';
import { type EmployeeMovementRow, type MovementRecord, rowReader } from './movement-rows';

export interface MovementRows {
  rows: EmployeeMovementRow[];
  /** The day up to which the back office has everything, e.g. "31.12.2026"; not every list has one. */
  datastop: string;
}

export interface MovementExportRequest {
  /** Days as "YYYY-MM-DD". */
  startDate: string;
  endDate: string;
  listType: string;
  nom: string;
  numSS: string;
  /** The level that was chosen; only a firm narrows the export. */
  firme: HierarchyPathEntry | null;
}

/** The movements of a company's employees, and the HR manager's decisions on their enrolments. */
@Injectable({ providedIn: 'root' })
export class DrhFraisService {
  private readonly backOffice = inject(BackOffice);
  private readonly hierarchies = inject(DrhHierarchyService);

  getList(list: MovementList, companyId: string): Promise<ServiceResult<MovementRows>> {
    return readAnswer(
      this.backOffice.get<{ values: MovementRecord[]; timestamp?: string | null }>(
        `/backoffice/api/ktb/${list.path}/${pathSegment(companyId)}`,
        { query: { active: true, idFirme: '' } },
      ),
      ({ values, timestamp }) => ({
        rows: readRecords(values, rowReader(list)),
        datastop: timestamp ?? '',
      }),
    );
  }

  /** The list as a file for spreadsheet programs. */
  async getExcelList({ firme, ...request }: MovementExportRequest): Promise<ServiceResult<Blob>> {
    const { startDate, endDate, listType, nom, numSS } = request;
    const body = {
      startDate,
      endDate,
      listType,
      exportType: 'excel',
      nom,
      numSS,
      idHwe: this.hierarchies.getCurrentHierarchy()?.id,
      idFirme: firmIdOf(firme ?? undefined),
    };
    const file = await this.backOffice.post<Blob | null>('/backoffice/api/ktb/export', body, {
      as: 'blob',
    });
    if (!file.success) return file;
    return file.data?.size ? { success: true, data: file.data } : { success: false };
  }

  /** Approves or rejects a finished enrolment. The answer, or the refusal, has a code. */
  surValidation(idDemandeWeb: string | number, survalidationValidee: boolean) {
    return this.backOffice.post<{ body?: string } | null>('/backoffice/api/drh/survalidation', {
      idDemandeWeb,
      survalidationValidee,
    });
  }

  /** Sends the employee the invitation again. */
  remindMembershipRequest(idDemandeWeb: string | number) {
    return this.postRequest('remind', idDemandeWeb);
  }

  cancelMembershipRequest(idDemandeWeb: string | number) {
    return this.postRequest('cancel', idDemandeWeb);
  }

  private postRequest(action: string, idDemandeWeb: string | number) {
    const path = `/backoffice/api/drh/${action}-membership-request/${pathSegment(String(idDemandeWeb))}`;
    return this.backOffice.post(path, '');
  }
}
