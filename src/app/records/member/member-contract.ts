import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { BackOffice, NO_CONTENT_TYPE } from '@app/core/http/back-office';
import type { ServiceResult } from '@app/core/http/service-result';
import { MemberLoader } from './member-loader';

/** The member's plan. */
export interface ProductRegime {
  idProduitRegime: string;
  libelleProduitRegime: string;
}

/** What cover the member has, and whether it still runs. */
@Injectable({ providedIn: 'root' })
export class MemberContract {
  private readonly backOffice = inject(BackOffice);
  private readonly translate = inject(TranslateService);
  private readonly loader = inject(MemberLoader);

  async getRegime(): Promise<ServiceResult<ProductRegime>> {
    const reply = await this.backOffice.get<ProductRegime>('/backoffice/api/regime');
    if (reply.success || reply.status !== 403) return reply;
    return { ...reply, message: this.translate.instant('error.message.forbidden') };
  }

  /** Whether the contract has been closed. */
  isRadie(): Promise<ServiceResult<boolean>> {
    return this.backOffice.get<boolean>('/backoffice/api/radiation/isRadie');
  }

  /** The multipart form carries its own content type. */
  async updateTeletransmission(form: FormData): Promise<ServiceResult> {
    const path = '/backoffice/api/mesEchanges/activer/teletransmission';
    const reply = await this.backOffice.post(path, form, { contentType: NO_CONTENT_TYPE });
    // Only the back office knows what has become of it. The confirmation need not wait for that.
    if (reply.success) this.loader.getUser().subscribe();
    return reply;
  }
}
