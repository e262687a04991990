import { TestBed } from '@angular/core/testing';
import { serviceProviders } from '../../../testing/service-providers';
import { PhoneBridge } from '../platform/phone-bridge';
import { SecureLogin } from './secure-login';
import { SessionRecord } from './session-record';

it.each([
  ['Claire@exemple.fr', 'claire@exemple.fr', true],
  ['12345', '000012345', true],
  ['emma@exemple.fr', 'claire@exemple.fr', false],
  ['emma@exemple.fr', undefined, false],
])('the phone’s record of %s is that of the session of %s: %s', async (username, id, isOwn) => {
  const getSecret = async () => JSON.stringify({ username });
  TestBed.configureTestingModule({
    providers: [...serviceProviders, { provide: PhoneBridge, useValue: { getSecret } }],
  });
  if (id) TestBed.inject(SessionRecord).openSession({ id });
  expect(!!(await TestBed.inject(SecureLogin).readOwn())).toBe(isOwn);
});
