/*
 * Checks the real route table, with its guard and titles, by navigating to addresses and reading
 * where the router ends up. Who is signed in is decided by what a test puts into
 * `LocalStorageService` before it navigates. The browser's own location replaces the test one, so
 * history entries are really added.
 */
import { BrowserPlatformLocation, PlatformLocation } from '@angular/common';
import { TestBed } from '@angular/core/testing';
import { Router, TitleStrategy, provideRouter } from '@angular/router';
import { serviceProviders } from '../testing/service-providers';
import { routes } from './app.routes';
import { SessionRecord } from './core/session/session-record';
import { LocalStorageService } from './core/storage/local-storage-service';
import { AppTitleStrategy } from './routing/app-title-strategy';
import { routerFeatures } from './routing/router-features';

describe('the addresses of the application', () => {
  let router: Router;
  let storage: LocalStorageService;

  beforeEach(async () => {
    localStorage.clear();
    sessionStorage.clear();
    // Address and storage outlive a test, so what one left behind would decide where the next one
    // lands.
    location.hash = '';
    TestBed.configureTestingModule({
      providers: [
        ...serviceProviders,
        provideRouter(routes, ...routerFeatures),
        { provide: PlatformLocation, useClass: BrowserPlatformLocation },
        { provide: TitleStrategy, useExisting: AppTitleStrategy },
      ],
    });
    router = TestBed.inject(Router);
    storage = TestBed.inject(LocalStorageService);
    // A finished first navigation gives every test the same starting point, and the history a page
    // to count from.
    await router.navigateByUrl('/terms');
  });

  // No row stores a login, and no account type fits its area: the two membership areas get an
  // empty type and "drh", the HR area gets "employee".
  it.each([
    ['', '/dispense/validation'],
    ['employee', '/mon-espace-drh/tableau-de-bord'],
    ['drh', '/espace-adhesion/success'],
  ])('an account of type "%s" is sent from %s to the login page', async (accountType, address) => {
    storage.saveData('accountType', accountType);
    const entries = history.length;
    await router.navigateByUrl(address);
    expect(router.url).toBe('/login');
    // The refused address is kept, to be returned to after sign-in.
    expect(TestBed.inject(SessionRecord).takePlace()).toBe(address);
    // Back must not lead to the refused address again.
    expect(history.length).toBe(entries + 1);
  });

  // Each row breaks one condition: the employee has a company but the wrong type, the HR manager
  // the right type but no company. As a login is stored, the way leads to the expired session and
  // not to the plain login page.
  it.each([
    ['an employee', 'employee', { id: '412' }],
    ['an HR manager without a company', 'drh', ''],
  ])('%s who is signed in finds the pages of HR closed', async (_, accountType, company) => {
    storage.saveData('accountType', accountType);
    storage.saveData('login', { access_token: 'token' });
    storage.saveData('DrhCurrentHierarchy', company);
    await router.navigateByUrl('/mon-espace-drh/frais');
    expect(router.url).toBe('/login/session-expire');
  });

  // Redirects are resolved before guards run, so no address is remembered as refused, although
  // nobody is signed in here.
  it.each(['/', '/mon-espace-drh', '/mon-espace-drh/adhesion', '/login/a/b', '/unknown'])(
    '%s has no screen of its own and leads to the login page',
    async (address) => {
      storage.saveData('accountType', 'drh');
      storage.saveData('DrhCurrentHierarchy', { id: '412' });
      await router.navigateByUrl(address);
      expect(router.url).toBe('/login');
      expect(TestBed.inject(SessionRecord).takePlace()).toBe('');
    },
  );

  it.each([
    ['/mon-espace-drh/frais', 'Mon espace RH - Liste frais médicaux'],
    ['/mon-espace-drh/frais/radiation/x', 'Mon Espace Santé Quorvane'],
  ])('%s is called "%s"', async (address, title) => {
    storage.saveData('accountType', 'drh');
    storage.saveData('login', { access_token: 'token' });
    storage.saveData('DrhCurrentHierarchy', { id: '412' });
    await router.navigateByUrl(address);
    // The address is checked first, since a refused visit would otherwise show up only as a
    // puzzling title.
    expect(router.url).toBe(address);
    expect(document.title).toBe(title);
  });
});
