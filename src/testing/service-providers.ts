import { provideHttpClient } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { provideStore } from '@ngrx/store';
import { provideTranslateService } from '@ngx-translate/core';
import { reducers } from '../app/core/store/reducers';

/** What most services stand on: calls that a test answers, the store, and texts that are their keys. */
export const serviceProviders = [
  provideHttpClient(),
  provideHttpClientTesting(),
  provideStore(reducers),
  provideTranslateService(),
];
