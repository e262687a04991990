import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { TranslateService, provideTranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from '../configuration/environment';
import { PlatformService } from '../platform/platform-service';
import { SessionRecord } from '../session/session-record';
import { reloadBenefitsTexts } from './reload-benefits-texts';
import { TraductionService } from './traduction-service';

describe('the texts of a language', () => {
  let files: HttpTestingController;
  const session = { isBenefitsUser: false };

  function start(brand: string, isBenefitsUser: boolean) {
    session.isBenefitsUser = isBenefitsUser;
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        provideTranslateService(),
        { provide: ENVIRONMENT, useValue: { brand } },
        { provide: SessionRecord, useValue: { readSession: () => session } },
        { provide: PlatformService, useValue: { isBenefits: () => isBenefitsUser } },
      ],
    });
    files = TestBed.inject(HttpTestingController);
    return TestBed.inject(TraductionService);
  }

  it.each([
    ['nelvora', false, 'nelvora'],
    ['nelvora', true, 'benefits'],
    ['sandrel', true, 'sandrel'],
  ])('on %s (benefits: %s) are the base and the %s file over it', (brand, isBenefits, file) => {
    const loaded = vi.fn();
    start(brand, isBenefits).getTranslation('en').subscribe(loaded);
    files.expectOne('/assets/i18n/en/base.json').flush({ kept: 'base', changed: 'base', own: '' });
    files
      .expectOne(`/assets/i18n/en/${file}.json`)
      .flush({ kept: '', changed: 'edition', own: 'x' });
    expect(loaded).toHaveBeenCalledExactlyOnceWith({ kept: 'base', changed: 'edition', own: 'x' });
  });

  it('become those of the benefits edition after sign-in, all of them', () => {
    start('nelvora', true);
    const translate = TestBed.inject(TranslateService);
    translate.setTranslation('fr', { card: 'main', gone: 'main' });
    translate.use('fr');
    TestBed.runInInjectionContext(reloadBenefitsTexts);
    files.expectOne('/assets/i18n/fr/base.json').flush({ card: 'main' });
    files.expectOne('/assets/i18n/fr/benefits.json').flush({ card: 'benefits' });
    expect([translate.instant('card'), translate.instant('gone')]).toEqual(['benefits', 'gone']);
  });
});
