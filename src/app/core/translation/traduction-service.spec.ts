/*
 * Checks that an edition's texts lie over the base texts, and that a change of edition swaps them
 * without loading a known file again. start() builds the module around one session object that the
 * tests change later, so the edition can differ from one call to the next. Requests are answered
 * by hand through the testing controller.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { TranslateService, TranslateLoader, provideTranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from '../configuration/environment';
import { SessionRecord } from '../session/session-record';
import { CurrentTexts } from './current-texts';
import { TraductionService } from './traduction-service';

describe('the texts of a language', () => {
  let files: HttpTestingController;
  // Shared with the stubbed readSession(), which returns this same object: a change here is seen
  // at the next call of edition().
  const session = { isBenefitsUser: false };

  function start(brand: string, isBenefitsUser: boolean) {
    session.isBenefitsUser = isBenefitsUser;
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        provideTranslateService({
          loader: { provide: TranslateLoader, useExisting: TraductionService },
        }),
        { provide: ENVIRONMENT, useValue: { brand } },
        { provide: SessionRecord, useValue: { readSession: () => session } },
      ],
    });
    files = TestBed.inject(HttpTestingController);
    return TestBed.inject(TraductionService);
  }

  // The benefits flag counts for 'nelvora' alone; with 'sandrel' it is set too, yet the brand's
  // own file is expected.
  it.each([
    ['nelvora', false, 'nelvora'],
    ['nelvora', true, 'benefits'],
    ['sandrel', true, 'sandrel'],
  ])('on %s (benefits: %s) are the base and the %s file over it', (brand, isBenefits, file) => {
    const loaded = vi.fn();
    start(brand, isBenefits).getTranslation('en').subscribe(loaded);
    // The empty `own` gets 'x' from the edition, while the edition's empty `kept` is dropped
    // before the merge and 'base' survives.
    files.expectOne('/assets/i18n/en/base.json').flush({ kept: 'base', changed: 'base', own: '' });
    files
      .expectOne(`/assets/i18n/en/${file}.json`)
      .flush({ kept: '', changed: 'edition', own: 'x' });
    expect(loaded).toHaveBeenCalledExactlyOnceWith({ kept: 'base', changed: 'edition', own: 'x' });
  });

  it('follow whoever signs in, in both languages, and come back at once', async () => {
    // Uses `files`, which start() assigns, so start() has to run before the first answer.
    const answer = (lang: string, name: string, card: string) =>
      files.expectOne(`/assets/i18n/${lang}/${name}.json`).flush({ card });
    start('nelvora', false);
    const texts = TestBed.inject(CurrentTexts);
    const translate = TestBed.inject(TranslateService);
    translate.use('en');
    answer('en', 'base', '');
    answer('en', 'nelvora', 'direct billing');
    translate.use('fr');
    answer('fr', 'base', '');
    answer('fr', 'nelvora', 'tiers payant');

    session.isBenefitsUser = true;
    const signIn = texts.follow();
    // Only the benefits file is answered: the French base file is replayed from the first load.
    answer('fr', 'benefits', 'assistance');
    await signIn;
    expect(translate.instant('card')).toBe('assistance');
    translate.use('en');
    answer('en', 'benefits', 'assistance card');
    expect(translate.instant('card')).toBe('assistance card');
    expect(document.documentElement.lang).toBe('en');

    session.isBenefitsUser = false;
    // Nothing is awaited or answered from here on, because the four files of the base and the
    // direct edition are already kept.
    void texts.follow();
    expect(translate.instant('card')).toBe('direct billing');
    translate.use('fr');
    expect(translate.instant('card')).toBe('tiers payant');
  });
});
