import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { TranslateLoader } from '@ngx-translate/core';
import { type Observable, forkJoin, map, shareReplay } from 'rxjs';
import { ENVIRONMENT } from '../configuration/environment';
import { SessionRecord } from '../session/session-record';

type Texts = Record<string, string>;

/** Loads the texts of a language: the base file, and the running edition's texts over it. */
@Injectable({ providedIn: 'root' })
export class TraductionService implements TranslateLoader {
  private readonly http = inject(HttpClient);
  private readonly environment = inject(ENVIRONMENT);
  private readonly session = inject(SessionRecord);

  /** Kept, so that a change of edition after sign-out waits for nothing. */
  private readonly files = new Map<string, Observable<Texts>>();

  getTranslation(lang: string): Observable<Texts> {
    return forkJoin([this.file(lang, 'base'), this.file(lang, this.edition())]).pipe(
      map(([base, own]) => ({ ...base, ...this.removeEmptyValue(own) })),
    );
  }

  /** An empty text of an edition leaves the base text in place. */
  removeEmptyValue(texts: Texts): Texts {
    return Object.fromEntries(Object.entries(texts).filter(([, text]) => text !== ''));
  }

  /** Whose texts lie over the base. */
  edition(): string {
    const { brand } = this.environment;
    return brand === 'nelvora' && this.session.readSession().isBenefitsUser ? 'benefits' : brand;
  }

  private file(lang: string, name: string): Observable<Texts> {
    const address = `/assets/i18n/${lang}/${name}.json`;
    const file = this.files.get(address) ?? this.http.get<Texts>(address).pipe(shareReplay(1));
    this.files.set(address, file);
    return file;
  }
}
