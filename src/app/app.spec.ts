import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { environment } from '../environments/environment';
import { App } from './app';
import { type Brand, ENVIRONMENT } from './core/configuration/environment';
import { ConsentService } from './core/consent/consent-service';
import { PhoneBridge } from './core/platform/phone-bridge';
import { PlatformService } from './core/platform/platform-service';
import { Overlays } from './core/popup/overlays';
import { provideRecords } from './records/store/provide-records';

@Component({ template: '', changeDetection: ChangeDetectionStrategy.OnPush })
class Screen {}

describe('the start of the application', () => {
  const consent = { start: vi.fn() };
  const phone = { onBackButton: vi.fn(), hideSplashScreen: vi.fn(), exitApp: vi.fn() };
  const alerts = { getTop: vi.fn() };
  const modals = { getTop: vi.fn() };

  // Each run of the resolver puts its own `resolve` here, so a call releases the latest navigation
  // that waits for data. Before the first run it does nothing.
  let bringData = () => {};
  const area = {
    component: Screen,
    data: { requiredAccountType: 'employee' },
    resolve: { user: () => new Promise<void>((resolve) => (bringData = resolve)) },
  };

  // The brand goes into both `ENVIRONMENT` and `PlatformService`, which the component reads for
  // different things; they have to agree.
  function start(brand: Brand, isAppMobile = false) {
    TestBed.configureTestingModule({
      providers: [
        provideRouter([
          { path: 'login', component: Screen },
          { path: 'area', ...area },
          { path: 'other-area', ...area },
        ]),
        provideTranslateService(),
        provideRecords(),
        { provide: ENVIRONMENT, useValue: { ...environment, brand } },
        { provide: ConsentService, useValue: consent },
        { provide: PhoneBridge, useValue: phone },
        {
          provide: Overlays,
          useValue: {
            load: () => Promise.resolve({ alerts, modals }),
            loadOnFirstUse: () => undefined,
          },
        },
        {
          provide: PlatformService,
          useValue: { isSandrel: () => brand === 'sandrel', isAppMobile: () => isAppMobile },
        },
      ],
    });
    return TestBed.createComponent(App);
  }

  // The mocks are shared by all tests, so calls left from an earlier one would spoil the checks
  // for exactly one call.
  beforeEach(() => vi.clearAllMocks());

  it.each([
    ['nelvora', '5'],
    ['sandrel', '6'],
  ] as const)('wears the colours of %s', (brand, analyticsSite) => {
    // The order of the links matters: the three plain ones get sizes 16, 32 and 96, the two with
    // `app-icon` get 192 and 128.
    document.head.innerHTML = `
      <meta name="description" content="" />
      <link rel="icon" /><link rel="icon" /><link rel="icon" />
      <link rel="icon" class="app-icon" /><link rel="icon" class="app-icon" />`;
    start(brand);
    const links = [...document.querySelectorAll('link')].map((link) => link.getAttribute('href'));
    expect(links).toEqual([
      `assets/images/favicons/${brand}/favicon16.png`,
      `assets/images/favicons/${brand}/favicon32.png`,
      `assets/images/favicons/${brand}/favicon96.png`,
      `assets/images/app-icon/${brand}/icon_192.png`,
      `assets/images/app-icon/${brand}/icon_128.png`,
    ]);
    expect(document.querySelector('meta')?.content).toBe(environment.metaDescription);
    expect(consent.start).toHaveBeenCalledExactlyOnceWith(analyticsSite);
    expect(phone.onBackButton).not.toHaveBeenCalled();
  });

  it.each([
    ['closes the open alert', 'alert', true, ['alert']],
    ['closes the open dialog', 'modal', true, ['modal']],
    ['goes back', '', true, ['back']],
    ['leaves the application', '', false, ['exit']],
  ])('the back button of a phone %s', async (_name, open, canGoBack, expected) => {
    // Whatever the button sets off is noted here, so a row also fails if a second action follows
    // the expected one, such as going back after closing an alert.
    const done: string[] = [];
    const top = (kind: string) => (open === kind ? { dismiss: () => done.push(kind) } : undefined);
    alerts.getTop.mockResolvedValue(top('alert'));
    modals.getTop.mockResolvedValue(top('modal'));
    phone.exitApp.mockImplementation(() => done.push('exit'));
    // Really going back would take the test page itself away.
    vi.spyOn(history, 'back').mockImplementation(() => done.push('back'));
    start('nelvora', true);
    // The handler that the start registered is called directly, as the phone would do, with its
    // word on whether there is a page to go back to.
    await phone.onBackButton.mock.calls[0][0](canGoBack);
    expect(done).toEqual(expected);
    expect(phone.hideSplashScreen).toHaveBeenCalledOnce();
  });

  it('shows that an area is on its way, until there is one', async () => {
    const page = start('nelvora');
    const router = TestBed.inject(Router);
    const isOpening = async () => {
      // A timer runs after the promises already waiting, so the router gets as far as it can
      // before the page is drawn and read.
      await new Promise((resolve) => setTimeout(resolve));
      page.detectChanges();
      return page.nativeElement.querySelector('[role="status"] quorvane-opening-area') !== null;
    };
    // The order is the test: the first area has to announce itself, the second does not because an
    // area is still on screen, and the login page clears that state, so opening the area again
    // announces it once more.
    for (const [address, expected] of [
      ['/area', true],
      ['/other-area', false],
      ['/login', false],
      ['/area', true],
    ] as const) {
      void router.navigateByUrl(address);
      expect(await isOpening(), address).toBe(expected);
      bringData();
      expect(await isOpening()).toBe(false);
    }
  });
});
