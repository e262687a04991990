import { TestBed } from '@angular/core/testing';
import { UserService } from '@app/core/session/user-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import type { MembershipRecord } from './membership-record';
import { WorkingCopy } from './working-copy';

describe('the working copy of an enrolment', () => {
  it.each([
    { who: 'an HR manager, who enrols somebody else there', isDrhUser: true, stays: true },
    { who: 'an employee, who goes on with the same enrolment', isDrhUser: false, stays: false },
  ])('after another tab was opened by $who', ({ isDrhUser, stays }) => {
    TestBed.configureTestingModule({
      providers: [{ provide: UserService, useValue: { isDrhUser: () => isDrhUser } }],
    });
    const [here, there] = [{ misc: { state: 1 } }, { misc: { state: 2 } }] as MembershipRecord[];
    const copy = TestBed.inject(WorkingCopy);
    copy.write(here);
    TestBed.inject(LocalStorageService).saveData('middlewareMembershipUser', there);
    expect(copy.read()).toEqual(stays ? here : there);
  });
});
