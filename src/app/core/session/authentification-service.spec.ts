import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import { PlatformService } from '../platform/platform-service';
import { LocalStorageService } from '../storage/local-storage-service';
import { CurrentTexts } from '../translation/current-texts';
import { AuthentificationService } from './authentification-service';
import { SessionRecord } from './session-record';

const tokenPath = '/zeph/token-recaptcha';
const codePath = '/backoffice/api/token-mfa';
const tokens = { access_token: 'new', refresh_token: 'refresh', expires_in: 3600 };

describe('AuthentificationService', () => {
  const navigateByUrl = vi.fn();
  const follow = vi.fn();
  let authentification: AuthentificationService;
  let session: SessionRecord;

  beforeEach(() => {
    vi.clearAllMocks();
    localStorage.clear();
    sessionStorage.clear();
    location.hash = '';
    TestBed.configureTestingModule({
      providers: [
        ...serviceProviders,
        { provide: PlatformService, useValue: { getDomain: () => 'domain' } },
        { provide: Router, useValue: { navigateByUrl } },
        { provide: CurrentTexts, useValue: { follow } },
      ],
    });
    authentification = TestBed.inject(AuthentificationService);
    session = TestBed.inject(SessionRecord);
  });

  it('signs in, whatever the language preference answers', async () => {
    TestBed.inject(LocalStorageService).saveData('rediretUser', 'https://x.example/benefit/');
    const before = Date.now();
    const signIn = authentification.login('12345', "p&é'", 'captcha', true);
    const { body } = await answer(tokenPath, tokens);
    await answer('/backoffice/api/userpreferences?userId=12345', {}, 403);

    expect(await signIn).toEqual({ success: true });
    expect(body).toBe(
      "grant_type=password&username=domain%2F000012345&password=p%26%C3%A9'&captcha=captcha&ignoreMfaSmsMode=true",
    );
    // Once for whoever leaves, once for whoever comes.
    expect(follow).toHaveBeenCalledTimes(2);
    const record = session.readSession();
    expect(record).toMatchObject({ login: '12345', access_token: 'new', isBenefitsUser: true });
    expect(record.expiration_date! - before - 3_540_000).toBeLessThan(1000);
  });

  it.each([
    [200, { error: 'bad captcha' }],
    [200, {}],
    [400, { error: 'bad captcha' }],
  ])('gives a refusal back (%i, %o) and opens no session', async (status, reply) => {
    const signIn = authentification.login('claire', 'secret', '');
    await answer(tokenPath, reply, status);
    expect(await signIn).toMatchObject({
      success: false,
      response: status === 200 ? reply : { status, error: reply },
    });
    expect(session.readSession()).toEqual({});
  });

  it('opens no session for a sign-in that was left, with its password or its code', async () => {
    const left = authentification.login('claire', 'secret', '');
    authentification.dropPendingSignIn();
    await answer(tokenPath, tokens);
    expect(await left).toMatchObject({ success: false });

    const challenge = authentification.login('claire', 'secret', '');
    await answer(tokenPath, { tokenMFA: 'pending' });
    await challenge;
    const code = authentification.validateMFA('pending', '1');
    authentification.dropPendingSignIn();
    await answer(codePath, tokens);
    expect(await code).toEqual({ success: false });
    expect(session.readSession()).toEqual({});
  });

  it('keeps the credentials of a challenge until a code brings a token', async () => {
    const challenge = { tokenMFA: 'pending', otpCodeTransmissionStatus: 'SMS' };
    const signIn = authentification.login('claire', 'secret', '');
    await answer(tokenPath, challenge);
    expect(await signIn).toEqual(challenge);
    expect(session.readSession()).toEqual({});

    const wrong = authentification.validateMFA('pending', '1');
    await answer(codePath, {}, 401);
    expect(await wrong).toMatchObject({ success: false, status: 401 });

    const unclear = authentification.validateMFA('pending', '2');
    await answer(codePath, {});
    expect(await unclear).toEqual({ success: false });

    const right = authentification.validateMFA('pending', '3');
    await answer(codePath, tokens);
    await answer('/backoffice/api/userpreferences', { userLanguage: 'en' });
    expect(await right).toEqual({ success: true });
    expect(session.readSession()).toMatchObject({
      login: 'claire',
      password: 'secret',
      access_token: 'new',
    });
  });

  it.each([
    ['logoutEmployeeArea', '/zeph/deconnexion-salarie', { login: 'Zoé', password: 'secret' }],
    ['logoutMembership', '/backoffice/api/disconnect/zo%c3%a9', null],
  ] as const)('%s ends the session before the server answers', async (logout, path, body) => {
    session.openSession({ access_token: 'token', login: 'Zoé', password: 'secret' });
    const end = authentification[logout]();
    expect(session.readSession()).toEqual({});
    expect((await answer(path, {}, 503)).body).toEqual(body);
    expect(await end).toEqual({ success: false });
    expect(navigateByUrl).toHaveBeenCalledExactlyOnceWith('/login');
  });

  it('saves a language for a signed-in user only', async () => {
    expect(await authentification.saveLang('en')).toEqual({ success: false, data: {} });
    session.openSession({ login: 'a+b@exemple.fr' });
    const saved = authentification.saveLang('en');
    const { body } = await answer(
      '/backoffice/api/userpreferences?userId=a%2Bb%40exemple.fr',
      'ok',
    );
    expect(body).toEqual({ id: 'a+b@exemple.fr', userLanguage: 'en' });
    expect(await saved).toMatchObject({ success: true, data: 'ok' });
  });
});
