import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, firstValueFrom, map, of } from 'rxjs';
import { NO_CONTENT_TYPE, apiOptions, apiResponseOptions } from '@app/core/http/api-options';
import { type ServiceResult, toServiceResult } from '@app/core/http/service-result';

/** The member's plan. */
export interface ProductRegime {
  idProduitRegime: string;
  libelleProduitRegime: string;
}

/** What cover the member has, and whether it still runs. */
@Injectable({ providedIn: 'root' })
export class MemberContract {
  private readonly http = inject(HttpClient);

  getRegime(): Observable<ServiceResult<ProductRegime>> {
    return this.read('/backoffice/api/regime');
  }

  /** Whether the contract has been closed. */
  isRadie(): Promise<ServiceResult<boolean>> {
    return firstValueFrom(this.read('/backoffice/api/radiation/isRadie'));
  }

  /** The multipart form carries its own content type. */
  updateTeletransmission(form: FormData) {
    return toServiceResult(
      firstValueFrom(
        this.http.post(
          '/backoffice/api/mesEchanges/activer/teletransmission',
          form,
          apiOptions({ contentType: NO_CONTENT_TYPE }),
        ),
      ),
    );
  }

  private read<Data>(path: string): Observable<ServiceResult<Data>> {
    return this.http.get<Data>(path, apiResponseOptions()).pipe(
      map((response) =>
        response.status === 200
          ? { success: true as const, data: response.body as Data }
          : { success: false as const, data: response },
      ),
      catchError((failure: unknown) => of({ success: false as const, data: failure })),
    );
  }
}
