import { Injectable, inject } from '@angular/core';
import { BackOffice } from '../http/back-office';
import { pathSegment } from '../http/path-segment';
import type { ServiceResult } from '../http/service-result';
import { UserService } from '../session/user-service';

@Injectable({ providedIn: 'root' })
export class DocumentService {
  private readonly backOffice = inject(BackOffice);
  private readonly user = inject(UserService);

  /** Whether a welcome booklet exists for a login, the member's own in its nine-digit form. */
  async verifierExistenceLivretAccueil(login: string): Promise<ServiceResult<boolean>> {
    // Booklets belong to hierarchies: a member without one has none.
    const isOwn = login === this.user.getLoginN9();
    if (isOwn) {
      const info = await this.user.getUserInfo();
      if (!info.success) return info;
      if (!info.data.idHierarchie) return { success: true, data: false };
    }
    return this.backOffice.get<boolean>(
      `/backoffice/api/documents/hr/${pathSegment(login)}/welcome/exist`,
    );
  }
}
