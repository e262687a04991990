import { Injectable, inject } from '@angular/core';
import { BackOffice } from '@app/core/http/back-office';
import type { ServiceResult } from '@app/core/http/service-result';
import { SessionRecord } from '@app/core/session/session-record';

@Injectable({ providedIn: 'root' })
export class DrhAuthentificationService {
  private readonly backOffice = inject(BackOffice);
  private readonly session = inject(SessionRecord);

  /** From here on the back office answers for this company where a call names none. */
  async setHierachyToBackoffice(
    id: string,
    nom: string,
    motcleHierarchie: string,
  ): Promise<ServiceResult> {
    // Noted at once: a tab that works for another company has to tell it again.
    this.session.patchSession({ toldCompany: id });
    const name = encodeURIComponent(nom).replaceAll("'", '%27');
    const told = await this.backOffice.post(
      `/backoffice/api/dashboard-rh/selected/${id}/${name}/${motcleHierarchie}`,
      {},
      { choosesCompany: true },
    );
    if (!told.success) this.session.patchSession({ toldCompany: undefined });
    return told;
  }
}
