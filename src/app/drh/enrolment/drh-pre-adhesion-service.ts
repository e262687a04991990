import { HttpClient, HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { apiResponseOptions } from '@app/core/http/api-options';
import { type ServiceResult, toServiceResult } from '@app/core/http/service-result';
import type { PreAdhesionRequest } from './pre-adhesion-request';

interface PreAdhesionAnswer {
  /** The login of the enrolment that was opened. */
  adherentLogin: string;
}

/** Opens the enrolment of a new employee. */
@Injectable({ providedIn: 'root' })
export class DrhPreAdhesionService {
  private readonly http = inject(HttpClient);

  /** Status 409: the social-security number has an enrolment already. */
  async save(
    request: PreAdhesionRequest,
  ): Promise<ServiceResult<PreAdhesionAnswer> & { status?: number }> {
    const result = await toServiceResult(
      firstValueFrom(
        this.http.post<PreAdhesionAnswer | null>(
          '/backoffice/api/drh/membership',
          request,
          apiResponseOptions(),
        ),
      ),
    );
    if (!result.success) {
      const { status } = result.data instanceof HttpErrorResponse ? result.data : {};
      return { ...result, status };
    }
    const { status, body } = result.data;
    return status === 200 && body ? { success: true, data: body } : { success: false, data: body };
  }
}
