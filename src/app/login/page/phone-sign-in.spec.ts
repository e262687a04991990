import { TestBed } from '@angular/core/testing';
import { PhoneBridge } from '@app/core/platform/phone-bridge';
import { SecureLogin } from '@app/core/session/secure-login';
import { LoginPage } from './login-page';
import { PhoneSignIn } from './phone-sign-in';

it('lets a member in whom the phone refuses to remember, and takes nobody else for them', async () => {
  const getSecret = async () => '{"username":"emma.wilson@exemple.com"}';
  const setSecret = vi.fn(async () => undefined);
  TestBed.configureTestingModule({
    providers: [
      PhoneSignIn,
      { provide: LoginPage, useValue: { isAppMobile: true } },
      { provide: PhoneBridge, useValue: { getSecret, setSecret } },
    ],
  });
  const signIn = TestBed.inject(PhoneSignIn);
  const kept = () => TestBed.inject(SecureLogin).read();
  setSecret.mockRejectedValueOnce(new Error('The secure storage is locked'));
  await signIn.remember('claire.martin@exemple.fr', 'Soleil-26');
  expect(await kept()).toBeNull();
  await signIn.remember('claire.martin@exemple.fr', 'Soleil-26');
  expect(await kept()).not.toBeNull();
});
