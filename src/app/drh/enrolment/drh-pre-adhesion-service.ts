import { Injectable, inject } from '@angular/core';
import { BackOffice } from '@app/core/http/back-office';
import type { FailedCall } from '@app/core/http/may-have-arrived';
import type { ServiceResult } from '@app/core/http/service-result';
import { searchable } from '@app/core/reference/texts';
import { DrhFraisService } from '@app/drh/movements/lists/drh-frais-service';
import { movementLists } from '@app/drh/movements/lists/movement-lists';
import type { PreAdhesionRequest } from './pre-adhesion-request';

export interface PreAdhesionAnswer {
  /** The login of the enrolment; lists have none for employees without a number. */
  adherentLogin: string;
}

export interface EarlierEnrolment extends PreAdhesionAnswer {
  /** Neither signed nor refused yet. */
  isUnderWay: boolean;
  /** As they were registered. */
  name: string;
  /** When they were registered who have this number, or without one this name. */
  days: string;
}

/** Opens the enrolment of a new employee. */
@Injectable({ providedIn: 'root' })
export class DrhPreAdhesionService {
  private readonly backOffice = inject(BackOffice);
  private readonly movements = inject(DrhFraisService);

  /** Status 409: the social-security number has an enrolment already. */
  async save(request: PreAdhesionRequest): Promise<ServiceResult<PreAdhesionAnswer> & FailedCall> {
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
    const rows = list.data.rows.filter(({ nomFamille, prenom, numSS }) =>
      person.idSS
        ? String(numSS).startsWith(person.idSS)
        : searchable(`${nomFamille} ${prenom}`) === name,
    );
    if (!rows.length) return { success: true, data: undefined };
    const [{ numSS, prenom, nomFamille, onGoingAdh: isUnderWay }] = rows;
    // Without a number, nothing says which of two people of one name it is.
    const isKnown = person.idSS || rows.length === 1;
    const adherentLogin = isKnown ? String(numSS).slice(0, 13) : '';
    const days = rows.map((row) => row['datePreAdhesion' as keyof typeof row]).join(', ');
    return {
      success: true,
      data: { adherentLogin, isUnderWay, name: `${prenom} ${nomFamille}`, days },
    };
  }
}
