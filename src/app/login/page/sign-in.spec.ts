import { TestBed } from '@angular/core/testing';
import { ErrorService } from '@app/core/popup/error-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { SessionRecord } from '@app/core/session/session-record';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { DrhService } from '@app/records/company/drh-service';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import { forgotUsernameOutcome } from '../forms/forgot-username-outcome';
import { Autologin } from './autologin';
import { ForgotUsernameRequest } from './forgot-username-request';
import { HrSignIn } from './hr-sign-in';
import { LoginPage } from './login-page';
import { OneTimeCode } from './one-time-code';
import { PasswordReset } from './password-reset';
import { PhoneSignIn } from './phone-sign-in';
import { SignIn } from './sign-in';
import { SpaceSignIns } from './space-sign-ins';
import { UsernameStep } from './username-step';

beforeEach(() => {
  TestBed.configureTestingModule({
    providers: [
      ...serviceProviders,
      Autologin,
      ForgotUsernameRequest,
      HrSignIn,
      LoginPage,
      OneTimeCode,
      PasswordReset,
      PhoneSignIn,
      SignIn,
      SpaceSignIns,
      UsernameStep,
    ],
  });
});

it.each([
  [true, 'claire@exemple.fr'],
  [false, ''],
])('asked to remember the login (%s), the browser keeps "%s"', async (isAsked, kept) => {
  const storage = TestBed.inject(LocalStorageService);
  storage.saveData('rememberMe.emailAddress', 'paul@exemple.fr');
  vi.spyOn(TestBed.inject(AuthentificationService), 'login').mockResolvedValue({ success: true });
  const page = TestBed.inject(LoginPage);
  page.username.set('claire@exemple.fr');
  page.rememberMe.set(isAsked);
  await TestBed.inject(SignIn).validatePassword('Soleil-26');
  expect(storage.getData('rememberMe.emailAddress')).toBe(kept);
});

it('opens no company for an HR manager whose rights are unknown', async () => {
  const openCompany = vi.spyOn(TestBed.inject(DrhService), 'openCompany').mockResolvedValue(true);
  const httpError = vi.spyOn(TestBed.inject(ErrorService), 'httpError').mockReturnValue();
  const opened = TestBed.inject(HrSignIn).displaySelectHierarchies();
  await answer('/backoffice/api/drh/hierarchies', { hierarchies: [{ id: '1' }], idUweb: 'U1' });
  await answer('/zeph/drh-restitution-profil', {});
  await answer('/zeph/drh-rights', null, 502);
  await opened;
  expect(httpError).toHaveBeenCalledOnce();
  expect(openCompany).not.toHaveBeenCalled();
});

it('sets the new password of the account that the link was made for', async () => {
  location.hash = '#/login/reset-password/id/token/U';
  const reset = TestBed.inject(PasswordReset);
  TestBed.inject(LoginPage).recaptchaOnSuccess('solved');
  void reset.validateResetPassword('Orage-2027');
  expect((await answer('/backoffice/api/member/savePassword', {})).body).toMatchObject({
    password: 'Orage-2027',
    type: 'U',
    login: 'id',
    token: 'token',
    captcha: 'solved',
  });
});

it('announces a letter to whoever has another e-mail address on record', async () => {
  const request = TestBed.inject(ForgotUsernameRequest);
  const asked = request.validateForgotUsername({
    name: 'Martin',
    firstname: 'Claire',
    socialSecurityNumber: '2 84 05 75 112 034',
    email: 'claire@exemple.fr',
  });
  await answer('/backoffice/api/member/resetId', null, 404);
  await asked;
  expect(forgotUsernameOutcome(request.outcome()).join()).toContain('PostalMail');
});

it.each([
  ['2860475112209', true],
  ['2970835238047', false],
])('in the enrolment of 2860475112209, the invitation of %s goes on: %s', (invited, goesOn) => {
  location.hash = `#/login?encoded_credentials=${btoa(`${invited},1986-04-11`)}`;
  TestBed.inject(LocalStorageService).saveData('accountType', 'membership');
  const expiration_date = Date.now() + 1000;
  TestBed.inject(SessionRecord).openSession({ login: '2860475112209', expiration_date });
  expect(TestBed.inject(Autologin).isEnrolling).toBe(goesOn);
});
