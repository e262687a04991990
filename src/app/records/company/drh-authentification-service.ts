import { Injectable, inject, signal } from '@angular/core';
import { BackOffice } from '@app/core/http/back-office';
import type { ServiceResult } from '@app/core/http/service-result';

@Injectable({ providedIn: 'root' })
export class DrhAuthentificationService {
  private readonly backOffice = inject(BackOffice);

  /** Counts the companies that the back office was told of: answers to calls that name none change with it. */
  readonly companiesTold = signal(0);

  /** From here on the back office answers for this company where a call names none. */
  async setHierachyToBackoffice(
    id: string,
    nom: string,
    motcleHierarchie: string,
  ): Promise<ServiceResult> {
    const name = encodeURIComponent(nom).replaceAll("'", '%27');
    const result = await this.backOffice.post(
      `/backoffice/api/dashboard-rh/selected/${id}/${name}/${motcleHierarchie}`,
      {},
    );
    this.companiesTold.update((count) => count + 1);
    return result;
  }
}
