/*
 * Checks that the SMS notice opens at most once over several visits, and only for members with a
 * code, a mobile number and no SMS yet. It also counts the requests, to show when the service
 * stops asking.
 */
import type { DestroyRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { PopupService } from '@app/core/popup/popup-service';
import type { UserStoreEntry } from '@app/records/member/member-user';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { setUser } from '@app/records/store/user-slice';
import { serviceProviders } from '../../../../testing/service-providers';
import { ArrivalNotices } from './arrival-notices';

it.each([
  ['with a code', '+33612345678', { mfa: true, sms: false }, 1],
  ['with a code that comes by SMS', '+33612345678', { mfa: true, sms: true }, 0],
  ['without a code', '+33612345678', { mfa: false, sms: false }, 0],
  ['with a code, but has no mobile number', '', { mfa: true, sms: false }, 0],
])('whoever signs in %s hears once that it may come by SMS', async (_how, mobile, has, times) => {
  const showPopup = vi.fn(async () => undefined);
  TestBed.configureTestingModule({
    providers: [...serviceProviders, { provide: PopupService, useValue: { showPopup } }],
  });
  // The number is the one part of the member that the notice reads, hence the cast.
  const member = { user: { contact: { mobile } } } as UserStoreEntry;
  TestBed.inject(Store).dispatch(setUser({ user: member }));
  const users = TestBed.inject(EmployeeAreaUserService);
  const getMfa = vi.spyOn(users, 'getMfa');
  vi.spyOn(users, 'getMfaSms').mockResolvedValue({ success: true, data: has.sms });
  const notices = TestBed.inject(ArrivalNotices);
  // Without an answer, the next visit asks again.
  getMfa.mockResolvedValueOnce({ success: false });
  getMfa.mockResolvedValue({ success: true, data: has.mfa });
  const page = { destroyed: false } as DestroyRef;
  for (let visit = 0; visit < 3; visit++) await notices.showPopupMfaSms(page);
  // The notice opens from a promise queue that showPopupMfaSms does not await, so a timer lets the
  // queue run first.
  await new Promise((opened) => setTimeout(opened));
  expect(showPopup).toHaveBeenCalledTimes(times);
  // The first visit fails and stores nothing, the second gets its answer and stores the mark, the
  // third stops at that mark: two calls. Without a number each visit stops before asking.
  expect(getMfa).toHaveBeenCalledTimes(mobile ? 2 : 0);
});
