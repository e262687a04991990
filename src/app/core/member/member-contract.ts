import { HttpClient, type HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { type Observable, catchError, firstValueFrom, map, of } from 'rxjs';
import { NO_CONTENT_TYPE, apiOptions, apiResponseOptions } from '../http/api-options';
import { type ServiceResult, toServiceResult } from '../http/service-result';
import { ErrorService } from '../popup/error-service';
import { LoaderService } from '../popup/loader-service';

/** The member's plan. */
export interface ProductRegime {
  idProduitRegime: string;
  libelleProduitRegime: string;
}

/** What cover the member has, and whether it still runs. */
@Injectable({ providedIn: 'root' })
export class MemberContract {
  private readonly http = inject(HttpClient);
  private readonly translate = inject(TranslateService);
  private readonly errors = inject(ErrorService);
  private readonly loader = inject(LoaderService);

  getRegime(): Observable<ServiceResult<ProductRegime>> {
    return this.read<ProductRegime>('/backoffice/api/regime').pipe(
      catchError((failure: HttpErrorResponse) => {
        if (failure.status === 403) {
          this.errors.showError('', this.translate.instant('error.message.forbidden'));
          this.loader.hide();
        }
        return of({ success: false });
      }),
    );
  }

  /** Whether the contract has been closed. */
  isRadie(): Promise<ServiceResult<boolean>> {
    return firstValueFrom(
      this.read<boolean>('/backoffice/api/radiation/isRadie').pipe(
        catchError(() => of({ success: false })),
      ),
    );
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
    return this.http
      .get<Data>(path, apiResponseOptions())
      .pipe(
        map(({ status, body }) =>
          status === 200 ? { success: true, data: body as Data } : { success: false },
        ),
      );
  }
}
