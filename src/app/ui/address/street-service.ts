import { Injectable, inject } from '@angular/core';
import { BackOffice, FORM_URLENCODED } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { toPlainLetters } from '@app/core/reference/texts';

/** Knows the streets of a French zip code. */
@Injectable({ providedIn: 'root' })
export class StreetService {
  private readonly backOffice = inject(BackOffice);

  /** Names of the streets that answer to the typed text, each once and in plain letters. */
  findStreets(zipcode: string, text: string): Promise<ServiceResult<string[]>> {
    return readAnswer(
      this.backOffice.get<{ street: string }[]>(
        `/backoffice/api/addresses/FR/zips/${pathSegment(zipcode)}/streets`,
        { query: { q: text }, contentType: FORM_URLENCODED },
      ),
      (rows) => [...new Set(rows.map(({ street }) => street))].map(toPlainLetters),
    );
  }
}
