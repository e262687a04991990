import { DOCUMENT, Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { EMPTY, catchError, lastValueFrom, tap } from 'rxjs';
import { ENVIRONMENT } from '../configuration/environment';
import { LocalStorageService } from '../storage/local-storage-service';
import { TraductionService } from './traduction-service';

/** Keeps the texts those of whoever is signed in, and the page marked with their language. */
@Injectable({ providedIn: 'root' })
export class CurrentTexts {
  private readonly translate = inject(TranslateService);
  private readonly loader = inject(TraductionService);
  private readonly defaultLang = inject(ENVIRONMENT).defaultLang;
  private readonly storage = inject(LocalStorageService);
  private edition = this.loader.edition();

  constructor() {
    const page = inject(DOCUMENT).documentElement;
    const chosen = this.storage.getData('lang');
    if (chosen) this.translate.use(chosen);
    this.translate.onLangChange.subscribe(({ lang }) => (page.lang = lang));
  }

  /** The browser, or the phone, keeps the choice. */
  choose(lang: string): void {
    this.translate.use(lang);
    this.storage.saveData('lang', lang);
  }

  /**
   * For whoever signs somebody in or out: resolves once the texts are those of the person's edition.
   * When they cannot be had, the former ones stay.
   */
  async follow(): Promise<void> {
    const edition = this.loader.edition();
    if (edition === this.edition) return;

    const lang = this.translate.getCurrentLang() ?? this.defaultLang;
    const others = this.translate.getLangs().filter((other) => other !== lang);
    others.forEach((other) => this.translate.resetLang(other));
    const load = this.loader.getTranslation(lang).pipe(
      tap((texts) => {
        if (this.loader.edition() !== edition) return;
        this.translate.setTranslation(lang, texts);
        this.edition = edition;
      }),
      catchError(() => EMPTY),
    );
    await lastValueFrom(load, { defaultValue: null });
  }
}
