import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { ENVIRONMENT } from '../configuration/environment';
import { apiResponseOptions } from '../http/api-options';
import { pathSegment } from '../http/path-segment';
import type { ServiceResult } from '../http/service-result';
import { removeAccents } from '../reference/texts';
import { countries, selectCountries } from './countries-slice';
import { type Country, type CountryRow, toCountry } from './country';

export interface City {
  city: string;
}

/** Countries for the forms, and the cities of a French postcode. */
@Injectable({ providedIn: 'root' })
export class AddressService {
  private readonly http = inject(HttpClient);
  private readonly translate = inject(TranslateService);
  private readonly store = inject(Store);
  private readonly defaultLang = inject(ENVIRONMENT).defaultLang;

  readonly removeAccents = removeAccents;

  constructor() {
    const stored = this.store.selectSignal(selectCountries);
    // They are stored under the names of one language, for pages that open later as well.
    this.translate.onLangChange.subscribe(() => {
      if (stored().countries) void this.getCountries().catch(() => undefined);
    });
  }

  /** The cities as the back office writes them: capitals, no accents, no hyphens. */
  async getCities(zip: string): Promise<ServiceResult<City[]>> {
    try {
      const response = await firstValueFrom(
        this.http.get<City[]>(
          `/backoffice/api/addresses/fr/zips/${pathSegment(zip)}`,
          apiResponseOptions(),
        ),
      );
      if (!response.body) return { success: false, data: response };
      const cities = response.body.map((record) => ({
        ...record,
        city: removeAccents(record.city).replace(/-/g, ' '),
      }));
      return { success: true, data: cities };
    } catch (failure) {
      return { success: false, data: failure };
    }
  }

  /** The countries in the current language, also put into the store. */
  async getCountries(today = new Date()): Promise<Country[]> {
    // The address changes once a day, so that browsers notice a new table.
    const day = `${today.getDate()}${today.getMonth()}${today.getFullYear()}`;
    const rows = await firstValueFrom(
      this.http.get<CountryRow[]>(`/assets/api_json/country.json?${day}`),
    );
    const language = (this.translate.getCurrentLang() ?? this.defaultLang) as 'fr' | 'en';
    const list = rows.map((row) => toCountry(row, language));
    this.store.dispatch(countries.set(list));
    return list;
  }
}
