import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Platform } from '@ionic/angular';
import { provideStore } from '@ngrx/store';
import { provideTranslateService } from '@ngx-translate/core';
import { ENVIRONMENT, type Environment } from '../configuration/environment';
import { PopupService } from '../popup/popup-service';
import { PlatformService } from './platform-service';

const here = location.origin;

describe('PlatformService', () => {
  const showPopup = vi.fn();

  function service(environment: Partial<Environment>, platforms: string[] = []) {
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
        { provide: Platform, useValue: { is: (name: string) => platforms.includes(name) } },
        { provide: PopupService, useValue: { showPopup } },
      ],
    });
    return TestBed.inject(PlatformService);
  }

  beforeEach(() => vi.clearAllMocks());

  it.each([
    ['QUORVANE_SAL_WEB', { webAppUrl: here, drhWebAppUrl: 'http://elsewhere' }, []],
    ['QUORVANE_SAL_WEB', { webAppUrl: here }, ['ios']],
    ['QUORVANE_RH_WEB', { webAppUrl: 'http://elsewhere', drhWebAppUrl: here }, []],
    ['SANDREL_RH_WEB', { brand: 'sandrel' as const, drhWebAppUrl: here }, []],
    ['BENEFITS_RH_WEB', { brand: 'sandrel' as const, drhWebAppUrlQB: here }, []],
    ['BENEFITS_SAL_WEB', { webAppUrlQB: here }, []],
    ['QUORVANE_SAL_ANDROID', {}, ['hybrid', 'android']],
    ['QUORVANE_SAL_IOS', {}, ['hybrid', 'ios']],
  ])('names its front end %s', (frontCode, environment, platforms) => {
    expect(service(environment, platforms).getFrontCode()).toBe(frontCode);
  });

  it('closes the site without a word when the page has no address of ours', async () => {
    const close = vi.fn();
    await service({ webAppUrl: 'http://elsewhere' }).ifMaintenance(close);
    expect(close).toHaveBeenCalledOnce();
    expect(showPopup).not.toHaveBeenCalled();
  });

  it.each([
    [200, { isMaintenance: false }, false, undefined],
    [200, { isMaintenance: true }, true, undefined],
    [202, null, true, undefined],
    [404, { errorCode: 'UNKNOWN_FRONT_CODE' }, true, 'Unknown front code QUORVANE_SAL_WEB.'],
    [404, null, true, 'generic.errorMessage'],
  ])('answered %i %o, counts as closed: %s', async (status, body, isClosed, message) => {
    const close = vi.fn();
    const checked = service({ webAppUrl: here }).ifMaintenance(close);
    TestBed.inject(HttpTestingController)
      .expectOne('/backoffice/api/maintenance/check/QUORVANE_SAL_WEB')
      .flush(body, { status, statusText: 'answer' });
    await checked;
    expect(close).toHaveBeenCalledTimes(isClosed ? 1 : 0);
    expect(showPopup.mock.calls[0]?.[1]).toBe(message);
  });
});
