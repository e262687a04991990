/*
 * Checks how PlatformService names its front end, opens addresses and judges the maintenance
 * check. The configured addresses, the user agent and the Capacitor stub together decide where the
 * application seems to run. Requests go to Angular's testing backend, so a test starts the check,
 * answers the request by hand and only then waits for the result. Popups are caught by a mock
 * shared by all tests and cleared before each.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { DestroyRef, EnvironmentInjector, createEnvironmentInjector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { provideTranslateService } from '@ngx-translate/core';
import { ENVIRONMENT, type Environment } from '../configuration/environment';
import { PopupService } from '../popup/popup-service';
import { PlatformService } from './platform-service';

/**
 * The origin of the test page itself: a setting with this value makes the service take the page
 * for that space.
 */
const here = location.origin;
const desk = { isApp: false, userAgent: 'Mozilla/5.0 (X11; Linux x86_64)' };
const iPhone = 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_4 like Mac OS X)';
const android = 'Mozilla/5.0 (Linux; Android 14; Pixel 8)';

describe('PlatformService', () => {
  const showPopup = vi.fn();

  // The service asks the navigator and Capacitor anew at each call, so both stubs have to outlast
  // this function. The given settings are spread last and win over the defaults.
  function service(environment: Partial<Environment>, phone = desk) {
    vi.stubGlobal('navigator', { userAgent: phone.userAgent });
    vi.stubGlobal('Capacitor', { isNativePlatform: () => phone.isApp });
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        provideStore(),
        provideTranslateService(),
        {
          provide: ENVIRONMENT,
          useValue: {
            brand: 'nelvora',
            webAppUrl: '',
            drhWebAppUrl: '',
            webAppUrlQB: '',
            drhWebAppUrlQB: '',
            ...environment,
          },
        },
        { provide: PopupService, useValue: { showPopup } },
      ],
    });
    return TestBed.inject(PlatformService);
  }

  beforeEach(() => vi.clearAllMocks());

  // An iPhone's browser still counts as WEB, since only the phone application gives IOS or
  // ANDROID. An address of the benefits edition outweighs the brand, as the fifth row shows. The
  // phone rows configure no address: being the application is enough for SAL.
  it.each([
    ['QUORVANE_SAL_WEB', { webAppUrl: here, drhWebAppUrl: 'http://elsewhere' }, desk],
    ['QUORVANE_SAL_WEB', { webAppUrl: here }, { isApp: false, userAgent: iPhone }],
    ['QUORVANE_RH_WEB', { webAppUrl: 'http://elsewhere', drhWebAppUrl: here }, desk],
    ['SANDREL_RH_WEB', { brand: 'sandrel' as const, drhWebAppUrl: here }, desk],
    ['BENEFITS_RH_WEB', { brand: 'sandrel' as const, drhWebAppUrlQB: here }, desk],
    ['BENEFITS_SAL_WEB', { webAppUrlQB: here }, desk],
    ['QUORVANE_SAL_ANDROID', {}, { isApp: true, userAgent: android }],
    ['QUORVANE_SAL_IOS', {}, { isApp: true, userAgent: iPhone }],
  ])('names its front end %s', (frontCode, environment, phone) => {
    expect(service(environment, phone).getFrontCode()).toBe(frontCode);
  });

  // URL parsing drops the leading space and the line break, so the fifth address has the protocol
  // `javascript:` as well. A comparison of the raw text would let it through.
  it.each([
    ['https://quorvane.example/', true],
    ['itms-apps://apps.example/app/id1', true],
    ['market://details?id=org.example', true],
    ['javascript:alert(1)', false],
    [' java\nscript:alert(1)', false],
    ['data:text/html,<script>alert(1)</script>', false],
  ])('opens %j outside: %s', (address, isOpened) => {
    const open = vi.spyOn(window, 'open').mockReturnValue(null);
    service({}).openUrlInExternalBrowser(address);
    expect(open).toHaveBeenCalledTimes(isOpened ? 1 : 0);
  });

  it('keeps what it opens in a new tab away from this one', () => {
    // The service clears `opener` on the tab it gets back. Asking for `noopener` instead would
    // make `window.open` return null, which the service takes for a refused tab.
    const tab = { opener: window } as unknown as Window;
    vi.spyOn(window, 'open').mockReturnValue(tab);
    service({}).openUrlInExternalBrowser('https://quorvane.example/', true);
    expect(tab.opener).toBeNull();
  });

  it('closes the site without a word when the page has no address of ours', async () => {
    const close = vi.fn();
    // No space fits this address, so building the front code throws before any request is sent.
    // The check rejects, and that counts as closed.
    await service({ webAppUrl: 'http://elsewhere' }).ifMaintenance(close);
    expect(close).toHaveBeenCalledOnce();
    expect(showPopup).not.toHaveBeenCalled();
  });

  // Only a 200 without maintenance leaves the site open, so a 202 closes it although it is a
  // success. No translations are loaded, hence the bare key as the message. An undefined message
  // means that no popup was shown.
  it.each([
    [200, { isMaintenance: false }, false, undefined],
    [200, { isMaintenance: true }, true, undefined],
    [202, null, true, undefined],
    [404, { errorCode: 'UNKNOWN_FRONT_CODE' }, true, 'Unknown front code QUORVANE_SAL_WEB.'],
    [404, null, true, 'generic.errorMessage'],
  ])('answered %i %o, counts as closed: %s', async (status, body, isClosed, message) => {
    const close = vi.fn();
    // Not awaited yet: the promise settles only after the answer flushed below, and waiting here
    // would never end.
    const checked = service({ webAppUrl: here }).ifMaintenance(close);
    TestBed.inject(HttpTestingController)
      .expectOne('/backoffice/api/maintenance/check/QUORVANE_SAL_WEB')
      .flush(body, { status, statusText: 'answer' });
    await checked;
    expect(close).toHaveBeenCalledTimes(isClosed ? 1 : 0);
    expect(showPopup.mock.calls[0]?.[1]).toBe(message);
  });

  it('says and does nothing once the page that asks is gone', async () => {
    const close = vi.fn();
    const platform = service({ webAppUrl: here });
    // A child injector stands for the page, because destroying it marks its DestroyRef as
    // destroyed while the service lives on.
    const page = createEnvironmentInjector([], TestBed.inject(EnvironmentInjector));
    const checked = platform.ifMaintenance(close, page.get(DestroyRef));
    // The page has to go after the question and before the answer. With the page still there, this
    // 503 would close the site and show a popup.
    page.destroy();
    TestBed.inject(HttpTestingController)
      .expectOne('/backoffice/api/maintenance/check/QUORVANE_SAL_WEB')
      .flush(null, { status: 503, statusText: 'answer' });
    await checked;
    expect(close).not.toHaveBeenCalled();
    expect(showPopup).not.toHaveBeenCalled();
  });

  // A network error arrives with status 0, which inside the phone application ends the check
  // before `close` is considered. In a browser the same status would count as closed.
  it('leaves an offline phone its login page, where the stored card opens', async () => {
    const close = vi.fn();
    const checked = service({}, { isApp: true, userAgent: iPhone }).ifMaintenance(close);
    TestBed.inject(HttpTestingController)
      .expectOne('/backoffice/api/maintenance/check/QUORVANE_SAL_IOS')
      .error(new ProgressEvent('error'));
    await checked;
    expect(close).not.toHaveBeenCalled();
  });
});
