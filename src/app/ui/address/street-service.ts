import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { FORM_URLENCODED, apiOptions } from '@app/core/http/api-options';
import { pathSegment } from '@app/core/http/path-segment';
import { stripAccents } from '@app/core/reference/texts';

/** Knows the streets of a French zip code. */
@Injectable({ providedIn: 'root' })
export class StreetService {
  private readonly http = inject(HttpClient);

  /** Names of the streets that answer to the typed text, each once and without accents. */
  findStreets(zipcode: string, text: string): Observable<string[]> {
    return this.http
      .get<{ street: string }[]>(
        `/backoffice/api/addresses/FR/zips/${pathSegment(zipcode)}/streets`,
        apiOptions({ query: text, contentType: FORM_URLENCODED }),
      )
      .pipe(map((rows) => [...new Set(rows.map(({ street }) => street))].map(stripAccents)));
  }
}
