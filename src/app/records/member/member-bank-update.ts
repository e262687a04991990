import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { apiOptions, apiResponseOptions } from '@app/core/http/api-options';
import { type ServiceResult, toServiceResult } from '@app/core/http/service-result';
import { SessionRecord } from '@app/core/session/session-record';
import { updateBankRefund } from '../store/user-slice';
import type { MemberBankRefund } from './member-user';

/** Changes of the accounts that the member is paid on and pays from. */
@Injectable({ providedIn: 'root' })
export class MemberBankUpdate {
  private readonly http = inject(HttpClient);
  private readonly session = inject(SessionRecord);
  private readonly store = inject(Store);

  async updateIBAN(
    oldRefund: MemberBankRefund,
    newRefund: MemberBankRefund,
  ): Promise<ServiceResult> {
    if (JSON.stringify(oldRefund) === JSON.stringify(newRefund)) return { success: true };
    const refund = { ...newRefund, bankNumber: newRefund.bankNumber.toUpperCase() };
    const body = {
      idSS: this.session.readSession().inseeNumber,
      updateType: '2',
      accountOwner: refund.accountFullname,
      bankDomiciliation: refund.institution,
      titulaireCompte: refund.accountFullname,
      iban: refund.bankNumber,
      codePaysBanque: refund.country,
      codeBic: refund.bic,
      codeMonnaie: refund.currency,
    };
    const result = await toServiceResult(
      firstValueFrom(
        this.http.post('/backoffice/api/mesEchanges/rib/remboursement', body, apiResponseOptions()),
      ),
    );
    if (result.success) this.store.dispatch(updateBankRefund({ data: refund }));
    return result;
  }

  /** Only asks: the levy account changes once the signed mandate has come back by post. */
  async sendUpdateBankLevy(currentIban: string, newIban: string): Promise<ServiceResult> {
    const result = await toServiceResult(
      firstValueFrom(
        this.http.put(
          '/backoffice/api/mesEchanges/rib/cotisation',
          { nouvelIban: newIban.toUpperCase(), ancienIban: currentIban },
          apiOptions(),
        ),
      ),
    );
    return result.success ? { success: true } : result;
  }
}
