import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { apiOptions } from '@app/core/http/api-options';
import { toServiceResult } from '@app/core/http/service-result';
import type { StatementRecord } from './statement-record';

/** The member's monthly statements and their PDF files. */
@Injectable({ providedIn: 'root' })
export class DecompteService {
  private readonly http = inject(HttpClient);

  getAll() {
    return toServiceResult(
      firstValueFrom(
        this.http.get<StatementRecord[] | null>('/backoffice/api/decompte/pdf/url', apiOptions()),
      ),
    );
  }

  /** The file as Base64 text. */
  getPdf(nomPDF: string) {
    return toServiceResult(
      firstValueFrom(
        this.http.post(
          '/backoffice/api/decompte/pdf',
          { nomPDF },
          { ...apiOptions(), responseType: 'text' },
        ),
      ),
    );
  }
}
