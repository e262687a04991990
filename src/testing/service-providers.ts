import { provideHttpClient } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { Overlays } from '../app/core/popup/overlays';
import { provideRecords } from '../app/records/store/provide-records';

/** What most services stand on: calls that a test answers, the store, and texts that are their keys. */
export const serviceProviders = [
  provideHttpClient(),
  provideHttpClientTesting(),
  provideRecords(),
  provideTranslateService(),
  // The true UI kit would listen in the window for all test files that share it.
  { provide: Overlays, useValue: { load: () => new Promise(() => undefined) } },
];
