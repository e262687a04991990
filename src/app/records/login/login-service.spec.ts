import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { PlatformService } from '@app/core/platform/platform-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import { EmployeeAreaUserService } from '../member/employee-area-user-service';
import { LoginService } from './login-service';

const failure = new HttpErrorResponse({ status: 409 });

describe('LoginService', () => {
  const platform = { isDrhPlatform: vi.fn(), isBenefits: vi.fn() };
  const member = {
    getRegime: vi.fn(),
    provePassword: vi.fn(),
    updateLogin: vi.fn(),
    updatePassword: vi.fn(),
    newLogin: vi.fn(),
    setNewPassword: vi.fn(),
  };
  const authentification = { dropPendingSignIn: vi.fn() };
  let login: LoginService;

  beforeEach(() => {
    vi.resetAllMocks();
    TestBed.configureTestingModule({
      providers: [
        ...serviceProviders,
        { provide: PlatformService, useValue: { ...platform, getDomain: () => 'domain' } },
        { provide: EmployeeAreaUserService, useValue: member },
        { provide: AuthentificationService, useValue: authentification },
      ],
    });
    login = TestBed.inject(LoginService);
  });

  it('lists the spaces of a login, the HR space even without address', async () => {
    const spaces = login.getLoginRedirect('12345', '');
    const { body } = await answer('/zeph/redirect', {
      context: { status: '00' },
      espaceSalarie: 'O',
      espaceSalarieUrl: 'https://member.example',
      espaceSalarieVersion: '2',
      topActivSal: 'N',
      espacePreAdhesion: 'O',
      espacePreAdhesionUrl: '',
      espaceDrh: 'O',
      topActivRh: 'O',
    });
    expect(body).toEqual({ captcha: '', domain: 'domain', login: '000012345', session: 'Tavo' });
    expect(await spaces).toEqual({
      success: true,
      data: [
        { type: 'espaceDrh', redirectUrl: '', version: NaN, topActiv: 'O' },
        {
          type: 'espaceSalarie',
          redirectUrl: 'https://member.example',
          version: 2,
          topActiv: 'N',
        },
      ],
    });
  });

  it('gives the answer back for a login that nobody knows', async () => {
    const spaces = login.getLoginRedirect('nobody', '');
    await answer('/zeph/redirect', { context: { status: '01' } });
    expect(await spaces).toEqual({ success: false, data: { context: { status: '01' } } });
  });

  it('sends HR managers back to their own address for a password, not for a login', async () => {
    platform.isDrhPlatform.mockReturnValue(true);
    const { webAppUrl, drhWebAppUrl } = TestBed.inject(ENVIRONMENT);
    const password = login.forgotPassword('rh@exemple.fr', 'captcha');
    expect((await answer('/backoffice/api/member/resetPassword', null)).body).toMatchObject({
      urlReset: `${drhWebAppUrl}/#/login/reset-password`,
      type: 'U',
    });
    expect(await password).toEqual({ success: true });

    const username = login.sendForgotUsername('Roy', 'Anne', '2850375123456', 'rh@exemple.fr');
    expect((await answer('/backoffice/api/member/resetId', null, 409)).body).toMatchObject({
      urlReset: `${webAppUrl}/#/login/reset-password`,
      type: 'U',
    });
    expect(await username).toMatchObject({ success: false, statusCode: 409 });
  });

  describe('at the first sign-in', () => {
    const change = (newPassword = 'new') =>
      login.updateLogin('12345', 'claire@exemple.fr', 'old', newPassword, '');
    const refused = { success: false, response: { error: 'invalid_grant' } };

    it('tells of a login that was not changed', async () => {
      member.updateLogin.mockResolvedValue({ success: false, data: failure });
      expect(await change('old')).toEqual({ success: false, data: failure });
      expect(member.updatePassword).not.toHaveBeenCalled();
    });

    it.each([
      ['a password changed too', { success: true }, { success: true }, 'new', true],
      ['a password refused', { success: true }, { success: false }, 'new', false],
      [
        'a code asked for',
        { success: false, data: { tokenMFA: 'x' } },
        { success: true },
        'new',
        true,
      ],
      ['a sign-in refused', { success: false, data: refused }, null, 'new', false],
      ['a sign-in refused', { success: false, data: refused }, null, 'old', true],
    ])('asks to sign in again after %s', async (_name, first, second, newPassword, success) => {
      member.updateLogin.mockResolvedValue(first);
      member.updatePassword.mockResolvedValue(second);
      expect(await change(newPassword)).toEqual({ success, data: 'back-login' });
    });
  });

  describe('in an open session', () => {
    const changes = () => [
      login.newLogin('claire', 'new@exemple.fr', 'secret', 'secret', ''),
      login.newPassword('claire', 'claire', 'secret', 'new', ''),
    ];

    it('changes nothing for somebody who does not know the password', async () => {
      const refusal = { success: false, error: 'invalid_grant' };
      member.provePassword.mockResolvedValue(refusal);
      for (const change of changes()) expect(await change).toEqual(refusal);
      expect(member.newLogin).not.toHaveBeenCalled();
      expect(member.setNewPassword).not.toHaveBeenCalled();
    });

    it.each([
      [{ success: true }, { success: true, data: 'back-login' }],
      [
        { success: false, data: failure },
        { success: false, data: failure },
      ],
    ])('answered %o after a right password, gives %o', async (result, expected) => {
      member.provePassword.mockResolvedValue({ success: true });
      member.newLogin.mockResolvedValue(result);
      member.setNewPassword.mockResolvedValue(result);
      for (const change of changes()) expect(await change).toEqual(expected);
    });
  });

  it.each([
    [false, true],
    [true, false],
  ])('reads the rights of a benefits user (%s) as portability: %s', async (benefits, expected) => {
    platform.isBenefits.mockReturnValue(benefits);
    member.getRegime.mockResolvedValue({ success: true, data: { idProduitRegime: '310' } });
    const rights = login.getUserRights();
    await answer('/zeph/user-rights', { portabilite: 'O', connexionPoleEmploi: 'O' });
    expect(await rights).toMatchObject({
      success: true,
      data: {
        portabilite: 'O',
        isPortability: expected,
        aniAuto: expected,
        isEmptyIdentifiantsPoleEmploi: expected,
      },
    });
  });

  it('asks for no rights without a regime', async () => {
    member.getRegime.mockResolvedValue({ success: false });
    expect(await login.getUserRights()).toEqual({ success: false });
  });
});
