/*
 * Drives ChargeDetails through its rendered form. A member marked isIsante is both the person in
 * the store and the beneficiary of the stay; after a click on submit, the posted body must carry
 * the hospital's own number, though nobody typed one.
 */
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { PlatformService } from '@app/core/platform/platform-service';
import type { UserStoreEntry } from '@app/records/member/member-user';
import { setUser } from '@app/records/store/user-slice';
import { answer } from '../../../../testing/answer';
import { serviceProviders } from '../../../../testing/service-providers';
import { ChargeDetails } from './charge-details';

it('sends a cover to the fax number that the back office knows, where none is asked for', async () => {
  const platform = { isSafari: () => true, isAppMobile: () => false };
  TestBed.configureTestingModule({
    providers: [...serviceProviders, { provide: PlatformService, useValue: platform }],
  });
  const paul = { civility: {}, isIsante: true };
  const user = { user: paul, beneficiaryList: [] } as object as UserStoreEntry;
  // The store is filled before the component is created, because ChargeDetails reads the member in
  // a field initializer and would fail on a missing one.
  TestBed.inject(Store).dispatch(setUser({ user }));
  const fixture = TestBed.createComponent(ChargeDetails);
  const startAt = { year: 2026, month: 5, day: 3 };
  fixture.componentRef.setInput('stay', { beneficiary: paul, startAt });
  fixture.componentRef.setInput('hospital', { numFax: '01 40 00 00 00' });
  // The inputs have to reach the template before the submit button is looked up.
  await fixture.whenStable();

  fixture.nativeElement.querySelector('[type=submit]').click();
  const { body } = await answer('/backoffice/api/mesEchanges/priseEnCharge/confirmation', {});
  expect(body.get('numeroFax')).toBe('01 40 00 00 00');
});
