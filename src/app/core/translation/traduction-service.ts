import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { TranslateLoader } from '@ngx-translate/core';
import { type Observable, concatMap, map } from 'rxjs';
import { ENVIRONMENT } from '../configuration/environment';
import { SessionRecord } from '../session/session-record';

type Texts = Record<string, string>;

/** Loads the texts of a language: the base file, and the running edition's texts over it. */
@Injectable({ providedIn: 'root' })
export class TraductionService implements TranslateLoader {
  private readonly http = inject(HttpClient);
  private readonly environment = inject(ENVIRONMENT);
  private readonly session = inject(SessionRecord);

  getTranslation(lang: string): Observable<Texts> {
    const file = (name: string) => this.http.get<Texts>(`/assets/i18n/${lang}/${name}.json`);
    return file('base').pipe(
      concatMap((base) =>
        file(this.edition()).pipe(map((own) => ({ ...base, ...this.removeEmptyValue(own) }))),
      ),
    );
  }

  /** An empty text of an edition leaves the base text in place. */
  removeEmptyValue(texts: Texts): Texts {
    return Object.fromEntries(Object.entries(texts).filter(([, text]) => text !== ''));
  }

  private edition(): string {
    const { brand } = this.environment;
    return brand === 'nelvora' && this.session.readSession().isBenefitsUser ? 'benefits' : brand;
  }
}
