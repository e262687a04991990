/*
 * Sends calls through `BackOffice` and both interceptors to a fake backend, and checks what goes
 * out and what comes back. The first tests look only at the outgoing request: headers, address and
 * time limit. The later ones answer it, or change who is signed in before or during the call, and
 * check the reply together with the spies that replace the session service. Each test begins with
 * the token 'abc' in storage.
 */
import { HTTP_INTERCEPTORS, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ENVIRONMENT } from '../configuration/environment';
import { AuthentificationService } from '../session/authentification-service';
import { SessionRecord } from '../session/session-record';
import { LocalStorageService } from '../storage/local-storage-service';
import { BackOffice, FORM_URLENCODED, NO_CONTENT_TYPE } from './back-office';
import { RequestInterceptor } from './request-interceptor';
import { ResponseInterceptor } from './response-interceptor';
import { SessionOver } from './session-over';

describe('a call to the back office', () => {
  const clearSession = vi.fn();
  const expireSession = vi.fn();
  const stepAside = vi.fn();
  let backOffice: BackOffice;
  let backend: HttpTestingController;
  // Writes only to the storage, without going through `SessionRecord`; `signInHere` further down
  // opens the session on the record itself.
  const signIn = (access_token: string) =>
    TestBed.inject(LocalStorageService).saveData('login', { access_token });

  beforeEach(() => {
    vi.clearAllMocks();
    // Interceptors run in the order given here: the request one sees a call first, the response
    // one sees its answer first.
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptorsFromDi()),
        provideHttpClientTesting(),
        { provide: HTTP_INTERCEPTORS, useClass: RequestInterceptor, multi: true },
        { provide: HTTP_INTERCEPTORS, useClass: ResponseInterceptor, multi: true },
        { provide: AuthentificationService, useValue: { clearSession, expireSession, stepAside } },
      ],
    });
    // Stored before `SessionRecord` is created, and written anew for each test, which also makes
    // up for tests that clear the storage.
    signIn('abc');
    TestBed.inject(SessionRecord);
    backOffice = TestBed.inject(BackOffice);
    backend = TestBed.inject(HttpTestingController);
  });

  it.each([
    ['the session', {}, 'application/json', 'Bearer abc', ''],
    ['nothing', { open: true }, 'application/json', null, ''],
    [
      'a token of its own',
      { open: true, token: 'key', contentType: FORM_URLENCODED },
      FORM_URLENCODED,
      'Bearer key',
      '',
    ],
    ['the old scheme', { authorization: 'Basic' }, 'application/json', 'Basic abc', ''],
    ['a multipart body', { contentType: NO_CONTENT_TYPE }, null, 'Bearer abc', ''],
    [
      'a search',
      { query: { q: 'rue é', page: 2, size: undefined } },
      'application/json',
      'Bearer abc',
      '?q=rue%20%C3%A9&page=2',
    ],
  ])('with %s carries the right headers', (_name, options, contentType, authorization, query) => {
    // The promise is left alone because no answer is ever flushed. `expectOne` can follow at once
    // only as long as nothing on the way out waits for a later turn.
    void backOffice.post('/zeph/adherent', {}, options);
    const { request } = backend.expectOne(
      `${TestBed.inject(ENVIRONMENT).soapBaseUrl}/zeph/adherent${query}`,
    );
    expect(request.headers.get('Content-Type')).toBe(contentType);
    expect(request.headers.get('Authorization')).toBe(authorization);
  });

  // The last two addresses contain 'assets' and the partner's host word inside a mail address, yet
  // belong to the back office: a search for these words anywhere in the address would misroute
  // them.
  it.each([
    ['/assets/i18n/fr/base.json', false],
    ['assets/consent/texts.json', false],
    ['https://api.plateforme-digitale.example/doctors', false],
    ['/backoffice/api/membership/marie@assets-conseil.fr', true],
    ['/backoffice/api/membership/marie@plateforme-digitale.example', true],
  ])('to %s is one to the back office: %s', (address, isOurs) => {
    void backOffice.get(address);
    const base = isOurs ? TestBed.inject(ENVIRONMENT).soapBaseUrl : '';
    const { request } = backend.expectOne(base + address);
    expect(request.headers.has('Content-Type')).toBe(isOurs);
  });

  const form = (size: number) => {
    const body = new FormData();
    // One byte per character, so the sizes fall on either side of the 100,000 bytes above which
    // `BackOffice` grants a transfer's time: 1,000 stays at 120 seconds, 200,000 gets 600.
    body.append('files', new File(['x'.repeat(size)], 'photo.jpg'));
    return body;
  };
  // 'anything' is fetched as text too, but keeps the short limit, since no document is expected.
  it.each([
    ['a record', {}, {}, 120_000],
    ['a record whose answer nobody reads', {}, { as: 'anything' as const }, 120_000],
    ['a form', form(1000), {}, 120_000],
    ['a form with a photo', form(200_000), {}, 600_000],
    ['a question whose answer is a document', {}, { as: 'text' as const }, 600_000],
  ])('with %s has its end', (_what, body, options, longest) => {
    void backOffice.post('/zeph/adherent', body, options);
    expect(backend.expectOne(() => true).request.timeout).toBe(longest);
  });

  // `meanwhile` runs when the request is already out and its answer is not yet in. Awaiting the
  // reply any earlier would hang, as only the flush settles it.
  const ask = async (status: number, body: object | string | null, meanwhile = () => {}) => {
    const reply = backOffice.get('/backoffice/api/userInfo');
    meanwhile();
    backend.expectOne(() => true).flush(body, { status, statusText: 'answer' });
    return reply;
  };

  // The last column is the one spy that must run, or null for none. Neither a status of 401 alone
  // nor the right body under a 500 ends the session; with the same body, 403 clears it and 401
  // expires it.
  it.each([
    [500, { typeErreur: 'UNAUTHORIZED', message: 'session est expirée' }, null],
    [400, 'a plain text', null],
    [401, null, null],
    [403, { typeErreur: 'UNAUTHORIZED' }, clearSession],
    [401, { typeErreur: 'UNAUTHORIZED' }, expireSession],
    [401, { message: 'Votre session est expirée.' }, expireSession],
  ])('refused with %i and %o ends the session as it should', async (status, body, ending) => {
    const reply = await ask(status, body);
    expect(reply).toMatchObject({ success: false, status, data: { error: body } });
    // `BackOffice` turns only an `HttpErrorResponse` into a reply and throws the rest, so
    // `SessionOver` has to be one to arrive here.
    expect(reply.data instanceof SessionOver).toBe(!!ending);
    for (const end of [clearSession, expireSession]) {
      expect(end).toHaveBeenCalledTimes(end === ending ? 1 : 0);
    }
  });

  // Under an unchanged session this answer to a 401 would expire it, as the table above shows.
  const expired = { message: 'Votre session est expirée.' };
  const signInHere = () => TestBed.inject(SessionRecord).openSession({ id: 'def' });
  // Even a 200 must come back as a failure, so that data asked for by one person never reaches the
  // next.
  it.each([
    ['somebody else has signed in here', 200, { secret: 'of the former one' }, signInHere],
    ['somebody else has signed in', 401, expired, () => signIn('def')],
    ['somebody else has signed in', 200, { secret: 'of the former one' }, () => signIn('def')],
    ['its person has signed out', 401, expired, () => localStorage.clear()],
  ])('answered once %s (%i) concerns nobody', async (_when, status, body, meanwhile) => {
    const reply = await ask(status, body, meanwhile);
    expect(reply).toMatchObject({ success: false });
    expect(reply.data).toBeInstanceOf(SessionOver);
    // The late refusal belongs to the former session and must not end the present one.
    expect(expireSession).not.toHaveBeenCalled();
  });

  it.each([
    ['nobody is signed in', () => localStorage.clear()],
    ['somebody else is signed in', () => signIn('def')],
  ])('is not sent once %s, and leaves the page', async (_who, meanwhile) => {
    // Unlike in `ask`, the change comes before the call. Nothing is flushed, so the reply has to
    // come from the interceptors themselves.
    meanwhile();
    const reply = await backOffice.get('/backoffice/api/userInfo');
    expect(reply.data).toBeInstanceOf(SessionOver);
    backend.expectNone(() => true);
    expect(stepAside).toHaveBeenCalledOnce();
    expect(expireSession).not.toHaveBeenCalled();
  });
});
