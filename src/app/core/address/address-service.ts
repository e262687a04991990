import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from '../configuration/environment';
import { BackOffice } from '../http/back-office';
import { pathSegment } from '../http/path-segment';
import { readAnswer } from '../http/read-answer';
import type { ServiceResult } from '../http/service-result';
import { readRecords } from '../load/read-records';
import { removeAccents } from '../reference/texts';
import { countries, selectCountries } from './countries-slice';
import { type Country, type CountryRow, toCountry } from './country';

export interface City {
  city: string;
}

/** Countries for the forms, and the cities of a French postcode. */
@Injectable({ providedIn: 'root' })
export class AddressService {
  private readonly backOffice = inject(BackOffice);
  private readonly translate = inject(TranslateService);
  private readonly store = inject(Store);
  private readonly defaultLang = inject(ENVIRONMENT).defaultLang;

  readonly removeAccents = removeAccents;

  constructor() {
    const stored = this.store.selectSignal(selectCountries);
    // They are stored under the names of one language, for pages that open later as well.
    this.translate.onLangChange.subscribe(() => {
      if (stored().countries) void this.getCountries();
    });
  }

  /** The cities as the back office writes them: capitals, no accents, no hyphens. */
  getCities(zip: string): Promise<ServiceResult<City[]>> {
    const path = `/backoffice/api/addresses/fr/zips/${pathSegment(zip)}`;
    return readAnswer(this.backOffice.get<City[]>(path), (rows) =>
      readRecords(rows, (row) => ({ ...row, city: removeAccents(row.city).replace(/-/g, ' ') })),
    );
  }

  /** The countries in the current language, also put into the store. */
  async getCountries(today = new Date()): Promise<ServiceResult<Country[]>> {
    // The address changes once a day, so that browsers notice a new table.
    const day = `${today.getDate()}${today.getMonth()}${today.getFullYear()}`;
    const table = await this.backOffice.get<CountryRow[]>(`/assets/api_json/country.json?${day}`);
    if (!table.success) return table;
    const language = (this.translate.getCurrentLang() ?? this.defaultLang) as 'fr' | 'en';
    const list = table.data.map((row) => toCountry(row, language));
    this.store.dispatch(countries.set(list));
    return { success: true, data: list };
  }
}
