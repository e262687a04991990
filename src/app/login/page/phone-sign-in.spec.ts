import { TestBed } from '@angular/core/testing';
import { PhoneBridge } from '@app/core/platform/phone-bridge';
import { serviceProviders } from '../../../testing/service-providers';
import { LoginPage } from './login-page';
import { PhoneSignIn } from './phone-sign-in';

function onPhone(phone: Partial<PhoneBridge>): PhoneSignIn {
  TestBed.configureTestingModule({
    providers: [
      ...serviceProviders,
      PhoneSignIn,
      { provide: LoginPage, useValue: { isAppMobile: true } },
      { provide: PhoneBridge, useValue: phone },
    ],
  });
  return TestBed.inject(PhoneSignIn);
}

it('lets a member in whom the phone refuses to remember', async () => {
  const setSecret = vi.fn(() => Promise.reject(new Error('The secure storage is locked')));
  await onPhone({ setSecret }).remember('claire.martin@exemple.fr', 'Soleil-26');
  expect(setSecret).toHaveBeenCalledOnce();
});

it.each([
  [true, true],
  [false, false],
  [undefined, false],
])('of a member who answered %s, the face is taken: %s', async (biometricAllowed, isTaken) => {
  const record = { username: 'claire.martin@exemple.fr', biometricAllowed };
  const signIn = onPhone({
    biometricKind: async () => 'face',
    getSecret: async () => JSON.stringify(record),
    readFile: () => Promise.reject(new Error('There is no such file')),
  });
  await signIn.start();
  expect(signIn.hasBiometricAuth()).toBe(isTaken);
});
