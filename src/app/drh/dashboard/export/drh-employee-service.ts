import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { apiOptions } from '@app/core/http/api-options';
import { pathSegment } from '@app/core/http/path-segment';
import { type ServiceResult, toServiceResult } from '@app/core/http/service-result';
import { DrhHierarchyService } from '@app/drh/session/drh-hierarchy-service';
import {
  type EmployeeDetails,
  type EmployeeDetailsRecord,
  employeeDetails,
} from './employee-details';

/** The employees of the company that the HR manager is working for. */
@Injectable({ providedIn: 'root' })
export class DrhEmployeeService {
  private readonly http = inject(HttpClient);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly translate = inject(TranslateService);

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
}
