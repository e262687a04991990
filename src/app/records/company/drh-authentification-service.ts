import { Injectable, inject } from '@angular/core';
import { BackOffice } from '@app/core/http/back-office';
import type { ServiceResult } from '@app/core/http/service-result';

@Injectable({ providedIn: 'root' })
export class DrhAuthentificationService {
  private readonly backOffice = inject(BackOffice);

  /** From here on the back office answers for this company where a call names none. */
  setHierachyToBackoffice(
    id: string,
    nom: string,
    motcleHierarchie: string,
  ): Promise<ServiceResult> {
    const name = encodeURIComponent(nom).replaceAll("'", '%27');
    return this.backOffice.post(
      `/backoffice/api/dashboard-rh/selected/${id}/${name}/${motcleHierarchie}`,
      {},
    );
  }
}
