import { TestBed } from '@angular/core/testing';
import { LocalStorageService } from '../storage/local-storage-service';
import { SessionRecord } from './session-record';

const address = '/mon-espace/edit-identite';

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
});

it('forgets with a new sign-in which company the back office was told: it knows none yet', () => {
  const session = TestBed.inject(SessionRecord);
  session.openSession({ id: 'marc', access_token: 'first', idUweb: 'U1' });
  session.patchSession({ toldCompany: '412' });
  session.openSession({ access_token: 'second' });
  expect(session.readSession()).toEqual({ id: 'marc', access_token: 'second', idUweb: 'U1' });
});

it.each([
  ['its person has signed in again', 'claire', true],
  ['somebody else has signed in', 'marc', false],
  ['nobody has signed in', '', false],
])('a tab whose session is over opens once %s: %s (%s)', (_when, id, opens) => {
  const session = TestBed.inject(SessionRecord);
  session.openSession({ id: 'claire', access_token: 'first' });
  localStorage.clear();
  expect(session.isLost()).toBe(true);
  session.leave(address);
  if (id) {
    TestBed.inject(LocalStorageService).saveData('login', { id, access_token: 'second' });
  }
  const afterReload = TestBed.resetTestingModule().inject(SessionRecord);
  for (const page of [session, afterReload]) {
    page.leave();
    expect([page.isBack(), page.enter()]).toEqual([opens, opens]);
  }
  expect(session.takePlace()).toBe(opens ? address : '');
  expect(session.takePlace()).toBe('');
});
