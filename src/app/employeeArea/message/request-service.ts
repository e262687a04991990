import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { type Observable, firstValueFrom, map, tap } from 'rxjs';
import { JSON_UTF8, NO_CONTENT_TYPE, apiOptions } from '@app/core/http/api-options';
import { toServiceResult } from '@app/core/http/service-result';
import type { CoverageCertificateRequest } from './request-payloads';

const exchanges = '/backoffice/api/mesEchanges/';

/** Where each kind of request goes. The expatriate edition has some addresses of its own. */
export const requestUrlList = {
  sendproof: 'justificatif',
  sendquote: 'demandeDevis',
  sendquotebenefits: 'qb/demandeDevis',
  editprofile: 'modifierBeneficiaires',
  editprofilebenefits: 'qb/modifierBeneficiaires',
  askquestion: 'poserQuestion',
  askcharge: 'priseEnCharge/information',
  askchargedetails: 'priseEnCharge/confirmation',
  askrefund: 'qb/demande/remboursement/cfe',
  resiliation: 'insured/contract/termination',
} as const;

export interface Hospital {
  /** The establishment's national registration number. */
  numeroFiness: string;
  nom: string;
  codePostal: string;
  bureauDist: string;
}

export interface HospitalSearchResult {
  /** "00" hospitals found, "01" none. */
  context: { status: string };
  hopitaux?: Hospital[];
}

/** The hospital as the first stage of a cover finds it; with a label, the stay was refused. */
export interface HospitalCoverInfo {
  context?: { errorLabel?: string };
  mentionSupplAdresse?: string;
  codePostale?: string;
  bureauDistributeur?: string;
  libellePays?: string;
  numFax?: string;
}

/** The calls behind the member's requests. */
@Injectable({ providedIn: 'root' })
export class RequestService {
  private readonly http = inject(HttpClient);

  /** `Answer` is what the first stage of a hospital cover reads; nothing is read of the others. */
  saveRequest<Answer = unknown>(category: keyof typeof requestUrlList, body: FormData) {
    const path = exchanges + requestUrlList[category];
    return toResult(
      this.http
        .post<Answer>(path, body, apiOptions({ contentType: NO_CONTENT_TYPE }))
        .pipe(tap({ error: (failure) => console.error('erreur saveRequest', failure) })),
    );
  }

  sendCoverageCertificate(request: CoverageCertificateRequest) {
    const path = `${exchanges}qb/demande/attestation/couverture`;
    return toResult(this.http.post(path, request, apiOptions({ contentType: JSON_UTF8 })));
  }

  /** By postcode, town or both. */
  getHospitalList(codePostal: string | null, localite: string | null) {
    return toResult(
      this.http.post<HospitalSearchResult>(
        '/zeph/c1-recherche-finess',
        { codePostal, localite },
        apiOptions(),
      ),
    );
  }

  /** Whether the employer's HR department handles changes of contract and beneficiaries. */
  getSettingsBeneficiaryRegime() {
    return toResult(
      this.http
        .get<{
          pasIncidence?: boolean;
        }>('/backoffice/api/hierarchy/parametrages', apiOptions({ contentType: JSON_UTF8 }))
        .pipe(map(({ pasIncidence }) => pasIncidence !== true)),
    );
  }
}

const toResult = <Answer>(call: Observable<Answer>) => toServiceResult(firstValueFrom(call));
