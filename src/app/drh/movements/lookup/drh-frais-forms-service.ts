/*
 * Looks up one employee through the gateway and sends the changes that HR managers ask for. A
 * lookup has three kinds of outcome: a success with an employee or with nobody, a success with a
 * reason to show, and a failure. Both sending methods go through one private helper, and the
 * service keeps no result between calls.
 */
import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { BackOffice, type CallOptions, NO_CONTENT_TYPE } from '@app/core/http/back-office';
import { tellLostAnswer } from '@app/core/http/may-have-arrived';
import type { ServiceResult } from '@app/core/http/service-result';
import { isZephOk, zephErrorLabel } from '@app/core/http/zeph-context';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import type { RadiationRequest } from '../radiation/radiation-request';
import {
  type EmployeeSearchCriteria,
  type FoundEmployee,
  type InsuredLookupRecord,
  foundEmployee,
} from './found-employee';

export interface LookedUpEmployee {
  /** Where they were found: another company may be chosen in another tab meanwhile. */
  companyId?: string;
  user: FoundEmployee;
  /**
   * The gateway's record as it came, beside the `user` that was read from it.
   */
  originalData: InsuredLookupRecord;
}

export interface EmployeeSearchResult {
  /** Nothing when nobody matches, or the gateway refuses to tell. */
  found?: LookedUpEmployee;
  /** Why it refuses, ready to show. */
  errorLabel?: string;
}

/**
 * The one refusal whose text is written here; the others bring their own label.
 */
const siteUnavailable = '05';
/**
 * Statuses that must not pass for "nobody found". One that is neither here nor a success counts as
 * nobody, so leaving out a refusal would hide its reason.
 */
const refusals = [siteUnavailable, '10', '35', '36', '38', '51', '90', '91'];

/** What HR managers ask about a single employee: who it is, and what is to change. */
@Injectable({ providedIn: 'root' })
export class DrhFraisFormsService {
  private readonly backOffice = inject(BackOffice);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly translate = inject(TranslateService);

  async search(criteria: EmployeeSearchCriteria): Promise<ServiceResult<EmployeeSearchResult>> {
    // Read once, before the wait: the company that is asked about is then the one returned with
    // the employee, even if the choice changes before the reply.
    const companyId = this.hierarchies.getCurrentHierarchy()?.id;
    const result = await this.backOffice.post<InsuredLookupRecord | null>(
      '/zeph/drh-recherche-informations-radiation',
      lookupRequest(companyId, criteria),
    );
    if (!result.success) return result;
    const record = result.data;
    const status = record?.context?.status;
    // Without a status, the reply cannot tell nobody from a fault, so it counts as a failure.
    if (!record || !status) return { success: false, data: record };
    // A refusal is a success only if there is something to show: 51 with 'Déjà radié' gives that
    // label, 51 with an empty one gives a failure.
    if (refusals.includes(status)) {
      const errorLabel = this.reasonOf(record);
      return errorLabel
        ? { success: true, data: { errorLabel } }
        : { success: false, data: record };
    }
    const found = isZephOk(record)
      ? { companyId, user: foundEmployee(record), originalData: record }
      : undefined;
    return { success: true, data: { found } };
  }

  sendRadiation(payload: RadiationRequest): Promise<ServiceResult> {
    return this.send('radiation-salarie', payload);
  }

  sendModification(payload: FormData): Promise<ServiceResult> {
    // A `FormData` body needs a content type that names its boundary, which the browser writes
    // itself only when no such header has been set.
    return tellLostAnswer(
      this.send('send-mail-modifications', payload, { contentType: NO_CONTENT_TYPE }),
    );
  }

  private send(path: string, body: object, options?: CallOptions) {
    const address = `/backoffice/api/drh/${path}`;
    // `as` comes after the options, so no caller can override it.
    return this.backOffice.post(address, body, { ...options, as: 'anything' });
  }

  private reasonOf(record: InsuredLookupRecord): string {
    return record.context?.status === siteUnavailable
      ? this.translate.instant(
          'En raison d’un problème technique le site est actuellement indisponible. Veuillez nous excuser pour la gêne occasionnée.',
        )
      : zephErrorLabel(record);
  }
}

/** Only what was given goes out. */
function lookupRequest(idHierarchie: string | undefined, criteria: EmployeeSearchCriteria) {
  // Spreading an empty text adds no key: a search by last name and birth date sends those two and
  // the company, without `numSecu` or `prenomUtilisateur`.
  const { socialSecurityNumber, lastname, firstname, birthdate } = criteria;
  return {
    idHierarchie,
    ...(socialSecurityNumber && { numSecu: socialSecurityNumber }),
    ...(lastname && { nomUtilisateur: lastname }),
    ...(firstname && { prenomUtilisateur: firstname }),
    ...(birthdate && { dateNaissance: birthdate }),
  };
}
