import { Injectable, inject } from '@angular/core';
import { BackOffice, JSON_UTF8, NO_CONTENT_TYPE } from '@app/core/http/back-office';
import { tellLostAnswer } from '@app/core/http/may-have-arrived';
import { readAnswer } from '@app/core/http/read-answer';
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
  otherrequest: 'qb/autre/demande',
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
  private readonly backOffice = inject(BackOffice);

  /** `Answer` is what the first stage of a hospital cover reads; nothing is read of the others. */
  async saveRequest<Answer = unknown>(category: keyof typeof requestUrlList, body: FormData) {
    const path = exchanges + requestUrlList[category];
    const call = this.backOffice.post<Answer>(path, body, { contentType: NO_CONTENT_TYPE });
    // The first stage of a hospital cover only asks.
    const reply = await (category === 'askcharge' ? call : tellLostAnswer(call));
    if (!reply.success) console.error('erreur saveRequest', reply.data);
    return reply;
  }

  sendCoverageCertificate(request: CoverageCertificateRequest) {
    const path = `${exchanges}qb/demande/attestation/couverture`;
    return tellLostAnswer(this.backOffice.post(path, request, { contentType: JSON_UTF8 }));
  }

  /** By postcode, town or both. */
  getHospitalList(codePostal: string | null, localite: string | null) {
    return this.backOffice.post<HospitalSearchResult>('/zeph/c1-recherche-finess', {
      codePostal,
      localite,
    });
  }

  /** Whether the employer's HR department handles changes of contract and beneficiaries. */
  getSettingsBeneficiaryRegime() {
    return readAnswer(
      this.backOffice.get<{ pasIncidence?: boolean }>('/backoffice/api/hierarchy/parametrages', {
        contentType: JSON_UTF8,
      }),
      ({ pasIncidence }) => pasIncidence !== true,
    );
  }
}
