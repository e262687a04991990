import { Injectable, inject } from '@angular/core';
import { BackOffice } from '@app/core/http/back-office';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { groupStatements } from './statement-groups';
import type { StatementRecord } from './statement-record';

/** The member's monthly statements and their PDF files. */
@Injectable({ providedIn: 'root' })
export class DecompteService {
  private readonly backOffice = inject(BackOffice);

  /** By month, newest first. */
  getAll() {
    return readAnswer(
      this.backOffice.get<StatementRecord[]>('/backoffice/api/decompte/pdf/url'),
      groupStatements,
    );
  }

  /** The file as Base64 text. */
  getPdf(nomPDF: string): Promise<ServiceResult<string>> {
    return this.backOffice.post<string>('/backoffice/api/decompte/pdf', { nomPDF }, { as: 'text' });
  }
}
