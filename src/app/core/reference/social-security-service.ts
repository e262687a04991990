import { Injectable, inject } from '@angular/core';
import { BackOffice } from '../http/back-office';
import { pathSegment } from '../http/path-segment';
import type { ServiceResult } from '../http/service-result';
import { type ZephAnswer, isZephOk } from '../http/zeph-context';
import {
  convertOrganizationCodeObjectInString,
  convertOrganizationCodeStringInObject,
} from './organization-code';

/** The back office's entry of a health-insurance fund. */
export interface FundReference {
  regime: string;
  libelle: string;
}

const generalRegime = '01';

/** Health-insurance funds: their codes, their names, and the one of a town. */
@Injectable({ providedIn: 'root' })
export class SocialSecurityService {
  private readonly backOffice = inject(BackOffice);

  readonly convertOrganizationCodeStringInObject = convertOrganizationCodeStringInObject;
  readonly convertOrganizationCodeObjectInString = convertOrganizationCodeObjectInString;

  /** The code of the town's fund; without one, `data` is the answer or the failure. */
  async getCamByLocation(town: string, zipCode: string): Promise<ServiceResult<string>> {
    const result = await this.backOffice.post<(ZephAnswer & { caisse?: string }) | null>(
      '/zeph/c2-recherche-cpam',
      { localite: town, bureauDistributeur: '', codePostale: zipCode },
    );
    if (!result.success) return result;
    const { data } = result;
    return isZephOk(data) && data?.caisse
      ? { success: true, data: generalRegime + data.caisse }
      : { success: false, data };
  }

  /** The fund's entry; a text that is no fund code succeeds without one, and so does a fund without a name. */
  async getLabel(
    code: string | number | null | undefined,
  ): Promise<ServiceResult<FundReference | undefined>> {
    const parts = convertOrganizationCodeStringInObject(String(code ?? ''));
    if (!parts) return { success: true, data: undefined };
    const path = [parts.regime, parts.caisse, parts.centrePaiement + parts.clef]
      .filter(Boolean)
      .map(pathSegment)
      .join('/');
    const reply = await this.backOffice.get<FundReference | null>(
      `/backoffice/api/ss-references/${path}`,
    );
    if (!reply.success) return reply;
    return { success: true, data: reply.data?.libelle ? reply.data : undefined };
  }
}
