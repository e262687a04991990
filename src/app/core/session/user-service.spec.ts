import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { serviceProviders } from '../../../testing/service-providers';
import { countries, selectCountries } from '../address/countries-slice';
import { LocalStorageService } from '../storage/local-storage-service';
import { SessionRecord } from './session-record';
import { UserService } from './user-service';

describe('UserService', () => {
  let users: UserService;
  let storage: LocalStorageService;

  beforeEach(() => {
    localStorage.clear();
    sessionStorage.clear();
    TestBed.configureTestingModule({ providers: serviceProviders });
    users = TestBed.inject(UserService);
    storage = TestBed.inject(LocalStorageService);
  });

  afterEach(() => (location.hash = ''));

  it.each([
    ['123', '000000123'],
    ['1234567890', '1234567890'],
    ['Ab.Cd12', 'ab.cd12'],
    ['', ''],
  ])('writes the login %s as %s', (login, expected) => {
    expect(users.getNineNumbersZephLoginOrLowerLogin(login)).toBe(expected);
  });

  it.each([
    ['#/login', false],
    ['#/contact-offline', false],
    ['#/mon-espace-drh/tableau-de-bord', true],
  ])('at %s, a stored token counts as signed in: %s', (hash, expected) => {
    storage.saveData('login', { access_token: 'token', isBenefitsUser: true });
    storage.saveData('accountType', 'drh');
    location.hash = hash;
    expect([users.isLogged(), users.isBenefitsUser(), users.isDrhUser()]).toEqual([
      expected,
      expected,
      expected,
    ]);
  });

  it.each([
    ['a visitor', '', 'en'],
    ['a member', 'claire', ''],
  ])('leaves or takes the chosen language with %s', (_who, login, lang) => {
    if (login) storage.saveData('login', { login });
    storage.saveData('lang', 'en');
    users.logout();
    expect(storage.getData('lang')).toBe(lang);
  });

  it('signs out of store and storage, and lets no late answer open the session again', async () => {
    const store = TestBed.inject(Store);
    store.dispatch(countries.set([]));
    storage.saveData('login', { access_token: 'token' });
    storage.saveData('showPopupMfaSms', true);
    users.logout();
    TestBed.inject(SessionRecord).patchSession({ idAdherent: 'late' });
    expect(storage.getData('login')).toBe('');
    expect(storage.getData('showPopupMfaSms')).toBe('true');
    expect(await firstValueFrom(store.select(selectCountries))).toEqual({ countries: null });
  });
});
