import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { firstValueFrom, map } from 'rxjs';
import { apiOptions } from '@app/core/http/api-options';
import { toServiceResult } from '@app/core/http/service-result';
import { groupStatements } from './statement-groups';
import type { StatementRecord } from './statement-record';

/** The member's monthly statements and their PDF files. */
@Injectable({ providedIn: 'root' })
export class DecompteService {
  private readonly http = inject(HttpClient);

  /** By month, newest first. */
  getAll() {
    const statements = this.http.get<StatementRecord[]>(
      '/backoffice/api/decompte/pdf/url',
      apiOptions(),
    );
    return toServiceResult(firstValueFrom(statements.pipe(map(groupStatements))));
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
