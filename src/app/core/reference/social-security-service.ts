import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, firstValueFrom, map, of } from 'rxjs';
import { apiOptions } from '../http/api-options';
import { pathSegment } from '../http/path-segment';
import { type ServiceResult, toServiceResult } from '../http/service-result';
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
  private readonly http = inject(HttpClient);

  readonly convertOrganizationCodeStringInObject = convertOrganizationCodeStringInObject;
  readonly convertOrganizationCodeObjectInString = convertOrganizationCodeObjectInString;

  /** The code of the town's fund; without one, `data` is the answer or the failure. */
  async getCamByLocation(town: string, zipCode: string): Promise<ServiceResult<string>> {
    const result = await toServiceResult(
      firstValueFrom(
        this.http.post<(ZephAnswer & { caisse?: string }) | null>(
          '/zeph/c2-recherche-cpam',
          { localite: town, bureauDistributeur: '', codePostale: zipCode },
          apiOptions(),
        ),
      ),
    );
    if (!result.success) return result;
    const { data } = result;
    return isZephOk(data) && data?.caisse
      ? { success: true, data: generalRegime + data.caisse }
      : { success: false, data };
  }

  /** The fund's entry; a text that is no fund code succeeds without one. */
  getLabel(
    code: string | number | null | undefined,
  ): Observable<ServiceResult<FundReference | undefined>> {
    const parts = convertOrganizationCodeStringInObject(String(code ?? ''));
    if (!parts) return of({ success: true, data: undefined });
    const path = [parts.regime, parts.caisse, parts.centrePaiement + parts.clef]
      .filter(Boolean)
      .map(pathSegment)
      .join('/');
    return this.http.get<FundReference>(`/backoffice/api/ss-references/${path}`, apiOptions()).pipe(
      map((data) => ({ success: true as const, data })),
      catchError((failure: unknown) => of({ success: false as const, data: failure })),
    );
  }
}
