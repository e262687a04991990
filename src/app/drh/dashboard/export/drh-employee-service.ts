import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { apiOptions } from '@app/core/http/api-options';
import { pathSegment } from '@app/core/http/path-segment';
import { type ServiceResult, toServiceResult } from '@app/core/http/service-result';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import {
  type EmployeeDetails,
  type EmployeeDetailsRecord,
  employeeDetails,
} from './employee-details';
import { type PresenceForm, presenceRequest } from './presence-request';

export type SpreadsheetExportResult =
  | { success: true; blob: Blob; filename: string }
  | { success: true; blob?: undefined; filename?: undefined }
  | { success: false; data?: unknown };

const exports = '/backoffice/api/ktb';

/** The employees of the company that the HR manager is working for. */
@Injectable({ providedIn: 'root' })
export class DrhEmployeeService {
  private readonly http = inject(HttpClient);
  private readonly storage = inject(LocalStorageService);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly translate = inject(TranslateService);

  /** An immediate request is answered with the file. */
  async exportKtb(form: PresenceForm): Promise<SpreadsheetExportResult> {
    const company = this.hierarchies.getCurrentHierarchy();
    if (!company) return { success: false };
    const { mail } = JSON.parse(this.storage.getData('DrhUser') || '{}') as { mail?: string };
    const level = this.hierarchies.getInitialHierarchyTree().at(-1);
    const request = presenceRequest(form, company, mail ?? '', level);
    return request.oneShot === 'true' ? this.exportNow(request) : this.exportLater(request);
  }

  /** `employeeId` is the employee's social-security number. */
  async getEmployeeData(employeeId: string): Promise<ServiceResult<EmployeeDetails>> {
    const path = '/backoffice/api/dashboard-rh/employee/details';
    const company = this.hierarchies.getCurrentHierarchy()?.id ?? '';
    const address = `${path}/${pathSegment(employeeId)}?idHwe=${pathSegment(company)}`;
    const result = await toServiceResult(
      firstValueFrom(this.http.get<EmployeeDetailsRecord | null>(address, apiOptions())),
    );
    if (!result.success || !result.data) return { success: false, data: result.data };
    const data = employeeDetails(result.data, (key) => this.translate.instant(key));
    return { success: true, data };
  }

  private async exportNow(
    request: ReturnType<typeof presenceRequest>,
  ): Promise<SpreadsheetExportResult> {
    const result = await toServiceResult(
      firstValueFrom(
        this.http.post(`${exports}/immediate/etats-de-presence`, request, {
          ...apiOptions(),
          responseType: 'arraybuffer',
        }),
      ),
    );
    if (!result.success || !result.data) return { success: false, data: result.data };
    return {
      success: true,
      blob: new Blob([result.data], { type: 'application/vnd.ms-excel' }),
      filename: `${request.libelle} ${request.datePresence}.xls`,
    };
  }

  /** The back office takes the request with a plain "true". */
  private async exportLater(request: object): Promise<SpreadsheetExportResult> {
    const result = await toServiceResult(
      firstValueFrom(
        this.http.post(`${exports}/periodic/etats-de-presence`, request, apiOptions()),
      ),
    );
    return result.data === true ? { success: true } : { success: false, data: result.data };
  }
}
