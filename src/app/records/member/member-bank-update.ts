import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { BackOffice } from '@app/core/http/back-office';
import type { ServiceResult } from '@app/core/http/service-result';
import { SessionRecord } from '@app/core/session/session-record';
import { updateBankRefund } from '../store/user-slice';
import type { MemberBankRefund } from './member-user';

/** Changes of the accounts that the member is paid on and pays from. */
@Injectable({ providedIn: 'root' })
export class MemberBankUpdate {
  private readonly backOffice = inject(BackOffice);
  private readonly session = inject(SessionRecord);
  private readonly store = inject(Store);

  /** `data` is what is saved now; an account that nobody changed succeeds without. */
  async updateIBAN(
    oldRefund: MemberBankRefund,
    newRefund: MemberBankRefund,
  ): Promise<ServiceResult> {
    if (JSON.stringify(oldRefund) === JSON.stringify(newRefund)) return { success: true };
    const refund = { ...newRefund, bankNumber: newRefund.bankNumber.toUpperCase() };
    const result = await this.backOffice.post('/backoffice/api/mesEchanges/rib/remboursement', {
      idSS: this.session.readSession().inseeNumber,
      updateType: '2',
      accountOwner: refund.accountFullname,
      bankDomiciliation: refund.institution,
      titulaireCompte: refund.accountFullname,
      iban: refund.bankNumber,
      codePaysBanque: refund.country,
      codeBic: refund.bic,
      codeMonnaie: refund.currency,
    });
    if (!result.success) return result;
    this.store.dispatch(updateBankRefund({ data: refund }));
    return { success: true, data: refund };
  }

  /** Only asks: the levy account changes once the signed mandate has come back by post. */
  sendUpdateBankLevy(currentIban: string, newIban: string): Promise<ServiceResult> {
    return this.backOffice.put('/backoffice/api/mesEchanges/rib/cotisation', {
      nouvelIban: newIban.toUpperCase(),
      ancienIban: currentIban,
    });
  }
}
