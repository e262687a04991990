import { Injectable, inject } from '@angular/core';
import { BackOffice } from '@app/core/http/back-office';
import type { ServiceResult } from '@app/core/http/service-result';
import type { PreAdhesionRequest } from './pre-adhesion-request';

interface PreAdhesionAnswer {
  /** The login of the enrolment that was opened. */
  adherentLogin: string;
}

/** Opens the enrolment of a new employee. */
@Injectable({ providedIn: 'root' })
export class DrhPreAdhesionService {
  private readonly backOffice = inject(BackOffice);

  /** Status 409: the social-security number has an enrolment already. */
  async save(
    request: PreAdhesionRequest,
  ): Promise<ServiceResult<PreAdhesionAnswer> & { status?: number }> {
    const reply = await this.backOffice.post<PreAdhesionAnswer | null>(
      '/backoffice/api/drh/membership',
      request,
    );
    if (!reply.success) return reply;
    const { status, data } = reply;
    return status === 200 && data ? { success: true, data } : { success: false };
  }
}
