/*
 * Asks the back office who looks after the open company and turns the answer, an object keyed by
 * function name, into a list with translated labels. Failed replies are passed on unchanged, and a
 * success without usable data becomes a failure. The labels are fixed in the language of the
 * moment, so a change of language calls for a new request.
 */
import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { BackOffice } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import type { ServiceResult } from '@app/core/http/service-result';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';

/** Somebody at the broker's who looks after the company. */
export interface AccountManager {
  nom: string;
  email: string;
  telephone: string;
  fonction?: string;
}

/** Translation keys, by the back office's names of the functions. */
const FUNCTION_LIST: Record<string, string> = {
  charge_compte: 'Chargé de comptes',
  consultant: 'Consultant',
  consultant_gestion_conseil: 'Consultant gestion conseil',
  directeur_marche: 'Directeur de marché',
  gestionnaire_adhesion: 'Gestionnaire adhésion',
  gestionnaire_prelevement: 'Gestionnaire prélèvements',
  gestionnaire_teletransmission: 'Gestionnaire télétransmission',
  prestations_prevoyance: 'Responsable prestations prévoyance',
  responsable_gestion: 'Responsable gestion',
  responsable_plateforme_telephonique: 'Responsable Service relations-assurés',
  responsable_prestations_frais_sante: 'Responsable Frais de santé',
  responsable_service_adhesion: 'Responsable service adhésions',
  responsable_technico_commercial: 'Technico-commercial(e)',
  responsable_cotisation: 'Responsable cotisations',
};
/**
 * Keys of the answer that stay out of the list even when they hold a value.
 */
const noManagers = ['id', 'support', 'email', 'emailPrevoyance', 'telephone', 'fax'];

@Injectable({ providedIn: 'root' })
export class ContactResponsableService {
  private readonly backOffice = inject(BackOffice);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly translate = inject(TranslateService);

  /** In the order of the answer. */
  async getContactResponsables(): Promise<ServiceResult<AccountManager[]>> {
    const company = pathSegment(this.hierarchies.getCurrentHierarchy()?.id ?? '');
    const reply = await this.backOffice.get<Record<string, AccountManager | null> | null>(
      `/backoffice/api/contacts/${company}`,
    );
    if (!reply.success) return reply;
    // A success other than 200, such as 204, or a missing body counts as failed, which also keeps
    // Object.entries from being called on null.
    if (reply.status !== 200 || !reply.data) return { success: false };
    // Null entries are dropped. A name that FUNCTION_LIST lacks keeps its manager, with fonction
    // undefined. The spread comes first, so a fonction sent by the back office is replaced.
    const data = Object.entries(reply.data).flatMap(([name, manager]) =>
      manager && !noManagers.includes(name)
        ? [{ ...manager, fonction: this.labelOf(FUNCTION_LIST[name]) }]
        : [],
    );
    return { success: true, data };
  }

  /**
   * Skips the lookup for an unknown function, since instant needs a key.
   */
  private labelOf(key: string | undefined): string | undefined {
    return key && (this.translate.instant(key) as string);
  }
}
