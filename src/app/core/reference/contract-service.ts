/*
 * Asks the back office for the enrolment products of a family and for a company's name, and
 * translates payment frequencies. Requests resolve to an object whose `success` says whether there
 * is data to read, and callers test it first. `getById` fetches the whole list anew and picks from
 * it, since nothing is kept between calls.
 */
import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { BackOffice } from '../http/back-office';
import { pathSegment } from '../http/path-segment';
import type { ServiceFailure, ServiceResult } from '../http/service-result';
import { AppConstants } from './app-constants';
import { convertDate } from './dates';

/** A product that a family can enrol in. */
export interface ContractProduct {
  idProduit: number | string;
  libelle: string;
  /** In cents. */
  montant: number;
  frequence: string;
  /** HTML. */
  description?: string;
}

/**
 * Has a name of its own because it is also the fallback in `getFrequence`.
 */
const monthly = 'membership.stepMutuelle.contract.frequence.monthly';
/**
 * The type promises a text for any string, but an unlisted code gives undefined, so a lookup needs
 * a fallback.
 */
const frequencies: Record<string, string> = {
  [AppConstants.CONTRACT_FREQUENCE_MONTHLY]: monthly,
  [AppConstants.CONTRACT_FREQUENCE_BIMONTHLY]:
    'membership.stepMutuelle.contract.frequence.bimonthly',
  [AppConstants.CONTRACT_FREQUENCE_QUATERLY]: 'membership.stepMutuelle.contract.frequence.quaterly',
  [AppConstants.CONTRACT_FREQUENCE_SEMESTRE]: 'membership.stepMutuelle.contract.frequence.semestre',
  [AppConstants.CONTRACT_FREQUENCE_ANNUAL]: 'membership.stepMutuelle.contract.frequence.annual',
};

/** Enrolment products with their prices, and the labels that go with a contract. */
@Injectable({ providedIn: 'root' })
export class ContractService {
  private readonly backOffice = inject(BackOffice);
  private readonly translate = inject(TranslateService);

  /** Products for a family; the partner's and the children's dates are written "YYYY-MM-DD". */
  async getUserContractList(
    employeeId: string,
    birthDate: Date | false,
    partnerBirthDate: string,
    childrenBirthDates: string[],
  ): Promise<{ success: true; contractList: ContractProduct[] } | ServiceFailure> {
    // A birth date of false, or an invalid one, is sent as the empty text. Spreading false adds
    // nothing, so without children the field is left out instead of sent as an empty list.
    const family = {
      dateNaissanceAssure: convertDate(birthDate, 'YYYY-MM-DD', '-'),
      dateNaissanceConjoint: partnerBirthDate,
      ...(childrenBirthDates.length > 0 && { dateNaissanceEnfants: childrenBirthDates }),
    };
    const reply = await this.backOffice.post<{ produits?: ContractProduct[] } | null>(
      `/backoffice/api/membership/${pathSegment(employeeId)}/products/prices`,
      family,
    );
    if (!reply.success) return reply;
    // A successful reply with no body or no `produits` becomes a failure. An empty list is still a
    // success, with nothing to offer.
    return reply.data?.produits
      ? { success: true, contractList: reply.data.produits }
      : { success: false };
  }

  /** One of these products. */
  async getById(
    employeeId: string,
    birthDate: Date | false,
    partnerBirthDate: string,
    childrenBirthDates: string[],
    productId: ContractProduct['idProduit'],
  ): Promise<{ success: boolean; contract?: ContractProduct; data?: unknown }> {
    const result = await this.getUserContractList(
      employeeId,
      birthDate,
      partnerBirthDate,
      childrenBirthDates,
    );
    if (!result.success) return result;
    // The comparison is strict, so the id must have the type it has in the list: 12 does not find
    // "12". If several products share an id, the last one is taken.
    const contract = result.contractList.findLast(({ idProduit }) => idProduit === productId);
    return contract ? { success: true, contract } : { success: false };
  }

  getFrequence(code?: string | null): string {
    // A missing code is looked up as the empty text, which the table does not hold. "T" gives the
    // quarterly label; null and an unknown "X" both give the monthly one.
    return this.translate.instant(frequencies[code ?? ''] ?? monthly) as string;
  }

  /** The company's name. */
  async getNomEntreprise(hierarchyId: string, structureId: string): Promise<ServiceResult<string>> {
    const hierarchy = pathSegment(hierarchyId);
    const structure = pathSegment(structureId);
    const reply = await this.backOffice.get<string>(
      `/backoffice/api/hierarchy/entreprise/nom/hierarchy/${hierarchy}/structure/${structure}`,
    );
    // A failure keeps its other fields, but its message is replaced by the general one, a
    // translation key.
    return reply.success ? reply : { ...reply, message: 'generic.errorMessage' };
  }
}
