import { provideHttpClient } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { provideRecords } from '../app/records/store/provide-records';

/** What most services stand on: calls that a test answers, the store, and texts that are their keys. */
export const serviceProviders = [
  provideHttpClient(),
  provideHttpClientTesting(),
  provideRecords(),
  provideTranslateService(),
];
