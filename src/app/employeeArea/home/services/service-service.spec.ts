/*
 * Checks that `getList` asks the right address for each edition and leaves the categories in the
 * store.
 */
import { provideHttpClient } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { provideTranslateService } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { reducers } from '@app/records/store/reducers';
import { selectServices } from '@app/records/store/slices';
import { answer } from '../../../../testing/answer';
import { ServiceService } from './service-service';

describe('ServiceService', () => {
  // In the second row the reply starts with "evacuation", but the result follows the order of the
  // label table, and "unknown" is dropped because it has no label there.
  it.each([
    [false, '/assets/api_json/services/fr.json', [{ slug: 'optique' }], ['optique']],
    [
      true,
      '/backoffice/api/categorie/qb/assisteur',
      ['evacuation', 'unknown', 'assistor'],
      ['assistor', 'evacuation'],
    ],
  ])('keeps the categories (benefits user: %s)', async (isBenefits, address, reply, slugs) => {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        provideStore(reducers),
        provideTranslateService({ lang: 'fr' }),
        { provide: PlatformService, useValue: { isBenefits: () => isBenefits } },
      ],
    });
    // The promise is awaited only after the reply: awaiting it here would wait for an answer that
    // the next line has yet to give.
    const list = TestBed.inject(ServiceService).getList();
    await answer(address, reply);
    await list;
    // Reads the store and not the returned list, since the store is what the menus use.
    const kept = TestBed.inject(Store).selectSignal(selectServices)().services;
    expect(kept?.data.map(({ slug }) => slug)).toEqual(slugs);
  });
});
