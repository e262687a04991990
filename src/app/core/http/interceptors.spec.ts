import {
  HTTP_INTERCEPTORS,
  HttpClient,
  provideHttpClient,
  withInterceptorsFromDi,
} from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { ENVIRONMENT } from '../configuration/environment';
import { ModalService } from '../modal/modal-service';
import { UserService } from '../session/user-service';
import { LocalStorageService } from '../storage/local-storage-service';
import { FORM_URLENCODED, NO_CONTENT_TYPE, apiOptions } from './api-options';
import { RequestInterceptor } from './request-interceptor';
import { ResponseInterceptor } from './response-interceptor';
import { hasOutlivedSession, wasExplained } from './was-explained';

describe('a call to the back office', () => {
  const showModal = vi.fn();
  const logout = vi.fn();
  const navigateByUrl = vi.fn();
  let http: HttpClient;
  let backend: HttpTestingController;

  beforeEach(() => {
    vi.clearAllMocks();
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptorsFromDi()),
        provideHttpClientTesting(),
        { provide: HTTP_INTERCEPTORS, useClass: RequestInterceptor, multi: true },
        { provide: HTTP_INTERCEPTORS, useClass: ResponseInterceptor, multi: true },
        { provide: ModalService, useValue: { showModal } },
        { provide: UserService, useValue: { logout } },
        { provide: Router, useValue: { navigateByUrl } },
      ],
    });
    TestBed.inject(LocalStorageService).saveData('login', { access_token: 'abc' });
    http = TestBed.inject(HttpClient);
    backend = TestBed.inject(HttpTestingController);
  });

  it.each([
    ['the session', apiOptions(), 'application/json', 'Bearer abc', ''],
    ['nothing', apiOptions({ open: true }), 'application/json', null, ''],
    [
      'a token of its own',
      apiOptions({ open: true, token: 'key', contentType: FORM_URLENCODED }),
      FORM_URLENCODED,
      'Bearer key',
      '',
    ],
    ['the old scheme', apiOptions({ authorization: 'Basic' }), 'application/json', 'Basic abc', ''],
    ['a multipart body', apiOptions({ contentType: NO_CONTENT_TYPE }), null, 'Bearer abc', ''],
    [
      'a search text',
      apiOptions({ query: 'rue é' }),
      'application/json',
      'Bearer abc',
      '?q=rue%20%C3%A9',
    ],
  ])('with %s carries the right headers', (_name, options, contentType, authorization, query) => {
    http.post('/zeph/adherent', {}, options).subscribe();
    const { request } = backend.expectOne(
      `${TestBed.inject(ENVIRONMENT).soapBaseUrl}/zeph/adherent${query}`,
    );
    expect(request.headers.get('Content-Type')).toBe(contentType);
    expect(request.headers.get('Authorization')).toBe(authorization);
  });

  it.each([
    ['/assets/i18n/fr/base.json', false],
    ['assets/consent/texts.json', false],
    ['https://api.plateforme-digitale.example/doctors', false],
    ['/backoffice/api/membership/marie@assets-conseil.fr', true],
    ['/backoffice/api/membership/marie@plateforme-digitale.example', true],
  ])('to %s is one to the back office: %s', (address, isOurs) => {
    http.get(address).subscribe();
    const base = isOurs ? TestBed.inject(ENVIRONMENT).soapBaseUrl : '';
    const { request } = backend.expectOne(base + address);
    expect(request.headers.has('Content-Type')).toBe(isOurs);
  });

  it.each([
    [500, { typeErreur: 'PARAMETRAGE_INCORRECT' }, 'errorType.PARAMETRAGE', []],
    [500, { typeErreur: 'UNAUTHORIZED', message: 'session est expirée' }, 'errorType.ELSE', []],
    [500, null, 'errorType.ELSE', []],
    [400, { typeErreur: 'BAD_FORMAT' }, 'TypeErreurClient.BAD_FORMAT', []],
    [404, null, null, []],
    [400, 'a plain text', null, []],
    [403, { typeErreur: 'UNAUTHORIZED' }, null, ['/login']],
    [401, { message: 'Votre session est expirée.' }, null, ['/login/session-expire']],
    [401, null, null, []],
  ])('refused with %i and %o explains itself', (status, body, text, addresses) => {
    const failed = vi.fn();
    http.get('/backoffice/api/userInfo', apiOptions()).subscribe({ error: failed });
    backend.expectOne(() => true).flush(body, { status, statusText: 'refused' });
    const titles = showModal.mock.calls.map(([props]) => props.modalTitle);
    expect(titles).toEqual(text ? [`responseInterceptor.${text}.title`] : []);
    expect(navigateByUrl.mock.calls.flat()).toEqual(addresses);
    expect(logout).toHaveBeenCalledTimes(addresses.length);
    expect(failed).toHaveBeenCalledOnce();
    expect(wasExplained(failed.mock.calls[0][0])).toBe(!!text || addresses.length > 0);
  });

  it('refused once somebody else has signed in leaves them in peace', () => {
    const failed = vi.fn();
    http.get('/backoffice/api/userInfo', apiOptions()).subscribe({ error: failed });
    TestBed.inject(LocalStorageService).saveData('login', { access_token: 'def' });
    const body = { message: 'Votre session est expirée.' };
    backend.expectOne(() => true).flush(body, { status: 401, statusText: 'refused' });
    expect(logout).not.toHaveBeenCalled();
    expect(hasOutlivedSession(failed.mock.calls[0][0])).toBe(true);
  });

  it.each([
    ['that takes nothing from the page', { quiet: true }, '#/home?from=login'],
    ['whose page was left', {}, '#/documents'],
  ])('%s leaves it to its caller to tell of a failure', (_name, options, address) => {
    const failed = vi.fn();
    location.hash = '#/home';
    http.get('/backoffice/api/any', apiOptions(options)).subscribe({ error: failed });
    location.hash = address;
    backend.expectOne(() => true).flush(null, { status: 500, statusText: 'refused' });
    expect(wasExplained(failed.mock.calls[0][0])).toBe(false);
    expect(showModal).not.toHaveBeenCalled();
    location.hash = '';
  });
});
