import { TestBed } from '@angular/core/testing';
import { PhoneBridge } from '@app/core/platform/phone-bridge';
import { serviceProviders } from '../../../testing/service-providers';
import { LoginPage } from './login-page';
import { PhoneSignIn } from './phone-sign-in';

it('lets a member in whom the phone refuses to remember', async () => {
  const setSecret = vi.fn(() => Promise.reject(new Error('The secure storage is locked')));
  TestBed.configureTestingModule({
    providers: [
      ...serviceProviders,
      PhoneSignIn,
      { provide: LoginPage, useValue: { isAppMobile: true } },
      { provide: PhoneBridge, useValue: { setSecret } },
    ],
  });
  await TestBed.inject(PhoneSignIn).remember('claire.martin@exemple.fr', 'Soleil-26');
  expect(setSecret).toHaveBeenCalledOnce();
});
