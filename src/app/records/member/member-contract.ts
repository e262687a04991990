import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { BackOffice, NO_CONTENT_TYPE } from '@app/core/http/back-office';
import type { ServiceResult } from '@app/core/http/service-result';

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
  updateTeletransmission(form: FormData): Promise<ServiceResult> {
    return this.backOffice.post('/backoffice/api/mesEchanges/activer/teletransmission', form, {
      contentType: NO_CONTENT_TYPE,
    });
  }
}
