import { Injectable, inject } from '@angular/core';
import { BackOffice, JSON_UTF8 } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import type { ServiceResult } from '@app/core/http/service-result';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import {
  EnrolmentCalls,
  enrolmentAddress,
  openSignature,
} from '@app/records/enrolment/enrolment-calls';

/** How the signer gets the code that the signature asks for. */
export type SignatureChannel = 'SMS' | 'EMAIL';

/** An open procedure at the signature service, in its words. */
export interface YousignSession {
  memberId: string;
  /** Settings of the signing page, the way back included. */
  signatureUiRedirectionId: string;
}

/** What HR knows of an employee who is to check and sign the enrolment. */
export interface HrInvitationRequest {
  lastname: string;
  firstname: string;
  socialsecurityNumber: string;
  email: string;
  civility: string;
  /** The company that HR is working for. */
  hierarchyCurrent: { id: string; nom: string };
  /** The employee's login. */
  login9: string;
  niveau: string;
}

/** The electronic signature that ends an enrolment or an exemption. */
@Injectable({ providedIn: 'root' })
export class SignatureService {
  private readonly backOffice = inject(BackOffice);
  private readonly calls = inject(EnrolmentCalls);
  private readonly storage = inject(LocalStorageService);

  async getYousignMethod(login: string): Promise<ServiceResult<SignatureChannel>> {
    const result = await this.backOffice.get<{ signatureCodeSendingMode?: string } | null>(
      channelOf(login),
    );
    if (!result.success) return result;
    const isSms = result.data?.signatureCodeSendingMode === 'SMS';
    return { success: true, data: isSms ? 'SMS' : 'EMAIL' };
  }

  /** What was opened for signing before knows the former channel. */
  async postYousignMethod(login: string, signatureCodeSendingMode: SignatureChannel) {
    const result = await this.backOffice.post(channelOf(login), { signatureCodeSendingMode });
    if (result.success) this.storage.removeData(openSignature);
    return result;
  }

  /** The procedure that is open, or a new one. */
  async getYousignUrl(login: string): Promise<ServiceResult<YousignSession>> {
    const open = this.storage.getData(openSignature);
    if (open) return { success: true, data: JSON.parse(open) as YousignSession };
    const result = await this.backOffice.get<Partial<YousignSession> | null>(
      enrolmentAddress(login, 'register'),
    );
    if (!result.success) return result;
    const { memberId = '', signatureUiRedirectionId = '' } = result.data ?? {};
    const session = { memberId, signatureUiRedirectionId };
    this.storage.saveData(openSignature, session);
    return { success: true, data: session };
  }

  /** Gives up the enrolment, not only its signature. */
  cancelYougin(login: string) {
    return this.calls.put(login, 'cancel', { contentType: JSON_UTF8 });
  }

  /** Asks an employee whom HR has enrolled to sign. */
  sendEmailSalarie(request: HrInvitationRequest) {
    const invitation = {
      nom: request.lastname,
      prenom: request.firstname,
      numSS: request.socialsecurityNumber,
      email: request.email,
      employeur: request.hierarchyCurrent.nom,
      idHwe: request.hierarchyCurrent.id,
      civility: request.civility,
      loginAdh: request.login9,
      pwdAdh: '',
      niveau: request.niveau,
    };
    return this.backOffice.post('/backoffice/api/drh/send-mail-pre-adh-salarie', invitation);
  }
}

const channelOf = (login: string) =>
  `/backoffice/api/membership/signatureCodeSendingMode/${pathSegment(login)}`;
