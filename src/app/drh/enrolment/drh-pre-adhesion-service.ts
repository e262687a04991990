import { Injectable, inject } from '@angular/core';
import { BackOffice } from '@app/core/http/back-office';
import type { ServiceResult } from '@app/core/http/service-result';
import { DrhFraisService } from '@app/drh/movements/lists/drh-frais-service';
import { movementLists } from '@app/drh/movements/lists/movement-lists';
import { searchable } from '@app/drh/table/list-search';
import type { PreAdhesionRequest } from './pre-adhesion-request';

export interface PreAdhesionAnswer {
  /** The login of the enrolment; lists have none for employees without a number. */
  adherentLogin: string;
}

interface EarlierEnrolment extends PreAdhesionAnswer {
  /** Nobody has filled in anything yet. */
  isNew: boolean;
}

/** Opens the enrolment of a new employee. */
@Injectable({ providedIn: 'root' })
export class DrhPreAdhesionService {
  private readonly backOffice = inject(BackOffice);
  private readonly movements = inject(DrhFraisService);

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

  /** The enrolment that is under way for the person whom a request is about, or nothing. */
  async findEnrolment({
    demande,
    beneficiaires: [person],
  }: PreAdhesionRequest): Promise<ServiceResult<EarlierEnrolment | undefined>> {
    const underWay = movementLists.find(({ kind }) => kind === 'adhesions')!;
    const list = await this.movements.getList(underWay, demande.idHierarchie);
    if (!list.success) return list;
    const name = searchable(`${person.nom} ${person.prenom}`);
    const row = list.data.rows.find(
      ({ nomFamille, prenom, numSS }) =>
        searchable(`${nomFamille} ${prenom}`) === name && String(numSS).startsWith(person.idSS),
    );
    if (!row) return { success: true, data: undefined };
    const adherentLogin = String(row.numSS).slice(0, 13);
    return { success: true, data: { adherentLogin, isNew: row.numAction === 'A00' } };
  }
}
