/*
 * Checks the address service against a fake back office, and the country table against known
 * numbers and IBANs. A test starts a call, answers the request it caused, and only then awaits the
 * result; awaiting first would hang, as nobody would answer. The country tests also read the
 * store, where the service leaves its list for other pages.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { TranslateService, provideTranslateService } from '@ngx-translate/core';
import { AddressService } from './address-service';
import { countries, selectCountries } from './countries-slice';
import { CountryTable } from './country-table';

/**
 * Builds a service with an empty store of countries and the chosen language. Call it once per
 * test, as the test module cannot be configured again after something was injected.
 */
function setUp(lang: 'fr' | 'en' = 'fr') {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore({ countries: countries.reducer }),
      provideTranslateService({ lang }),
    ],
  });
  return {
    address: TestBed.inject(AddressService),
    http: TestBed.inject(HttpTestingController),
    countries: TestBed.inject(Store).selectSignal(selectCountries),
  };
}

describe('the cities of a postcode', () => {
  const answer = async (body: unknown, status = 200) => {
    const { address, http } = setUp();
    const cities = address.getCities('42/0');
    // The slash in the postcode has to arrive as `%2F`, or it would split the path into one more
    // segment.
    http
      .expectOne((request) => request.url === '/backoffice/api/addresses/fr/zips/42%2F0')
      .flush(body as never, { status, statusText: 'answer' });
    return cities;
  };

  it('come in capitals, without accents and hyphens', async () => {
    expect(await answer([{ city: 'Saint-Étienne', code: '42218' }])).toEqual({
      success: true,
      data: [{ city: 'SAINT ETIENNE', code: '42218' }],
    });
  });

  // Status 200 is not enough: a body of null or a single object instead of a list fails too.
  it.each([
    [null, 200],
    [{ city: 'Lyon' }, 200],
    [{ message: 'x' }, 500],
  ])('%o with status %i is a failure', async (body, status) => {
    expect(await answer(body, status)).toMatchObject({ success: false });
  });
});

describe('the countries', () => {
  it('speak the current language and go into the store', async () => {
    const { address, http, countries } = setUp('en');
    // Months count from 0, so 5 March 2024 gives day 5, month 2 and year 2024, hence `522024` in
    // the address below.
    const loading = address.getCountries(new Date(2024, 2, 5));
    http.expectOne('/assets/api_json/country.json?522024').flush([...CountryTable]);
    const result = await loading;
    const list = result.success ? result.data : [];

    const of = (code: string) => list.find((country) => country.code === code);
    // Germany's dialling code has no name of its own in the table, so it takes the country's;
    // `slug` stays the back-office label in any language.
    expect(of('D')).toMatchObject({
      name: 'Germany',
      slug: 'ALLEMAGNE',
      codeIban: 'DE',
      phoneCodeList: [{ name: 'Germany(+49)', code: '49' }],
    });
    // French Guiana is a named entry under France, so its own name stands before the code.
    expect(of('F')?.phoneCodeList.slice(0, 2)).toEqual([
      { name: 'France(+33)', code: '33' },
      { name: 'France-Guyane(+594)', code: '594' },
    ]);
    // A row with neither IBAN prefix nor dialling codes gets `AUTRE` and an empty list, so forms
    // need not check for missing values.
    expect(of('NIU')).toMatchObject({ codeIban: 'AUTRE', phoneCodeList: [] });
    expect(countries()).toEqual({ countries: list });
  });

  it('follow a change of language once a page has asked for them', async () => {
    const { address, http, countries } = setUp();
    const translate = TestBed.inject(TranslateService);
    const answer = () =>
      http
        .expectOne(({ url }) => url.startsWith('/assets/api_json/country.json'))
        .flush([...CountryTable]);
    translate.use('en');
    // The language has changed, but no list is stored yet, so no request may have gone out.
    http.verify();
    const loading = address.getCountries();
    answer();
    await loading;
    // With a list in the store, the change alone causes a new request.
    translate.use('fr');
    answer();
    // The service starts this reload by itself and hands its promise to nobody, so the test has to
    // watch the store instead.
    await vi.waitFor(() => {
      expect(countries().countries?.find(({ code }) => code === 'D')?.name).toBe('Allemagne');
    });
  });

  it('leave the store alone when they cannot be read', async () => {
    const { address, http, countries } = setUp();
    const loading = address.getCountries(new Date(2024, 2, 6));
    http
      .expectOne('/assets/api_json/country.json?622024')
      .flush('', { status: 404, statusText: 'gone' });
    expect(await loading).toMatchObject({ success: false, status: 404 });
    // The failed answer is returned before anything is dispatched, so the list stays null and a
    // later attempt can still fill it.
    expect(countries()).toEqual({ countries: null });
  });
});

describe('the country table', () => {
  it('is whole', () => {
    const having = (field: 'codeIban' | 'regexIban' | 'phoneList') =>
      CountryTable.filter((row) => row[field]).length;
    // Counts distinct codes, because lookups by code take the first row that fits.
    expect(new Set(CountryTable.map((row) => row.code)).size).toBe(219);
    // An intended change to the table has to change these numbers as well.
    expect([having('codeIban'), having('regexIban'), having('phoneList')]).toEqual([17, 44, 217]);
  });

  it.each([
    ['F', 'FR7630006000011234567890189'],
    ['B', 'BE68539007547034'],
    ['D', 'DE89370400440532013000'],
    ['CH', 'CH9300762011623852957'],
  ])('knows the IBANs of %s', (code, iban) => {
    const pattern = CountryTable.find((row) => row.code === code)?.regexIban;
    // The patterns carry no anchors. Without `^` and `$`, a longer text that merely contains an
    // IBAN would pass.
    expect(iban).toMatch(new RegExp(`^${pattern}$`));
  });
});
