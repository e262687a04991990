/*
 * Checks how UIService turns the closing of a popup into an answer or a next step. PopupService is
 * replaced by a fake `showPopup` that uses only its fifth argument, the closing callback: the
 * first table calls it at once with a role, the second keeps it until the stored login has been
 * written again.
 */
import { TestBed } from '@angular/core/testing';
import { serviceProviders } from '../../../testing/service-providers';
import { SessionRecord } from '../session/session-record';
import { LocalStorageService } from '../storage/local-storage-service';
import { type PopupCallback, PopupService } from './popup-service';
import { UIService } from './ui-service';

it.each([
  ['confirm', true],
  ['cancel', false],
  // The phone's back button.
  ['back', false],
])('takes a question closed by "%s" as %s', async (role, expected) => {
  const showPopup = async (...[, , , , onDismiss]: unknown[]) =>
    (onDismiss as PopupCallback)({ role });
  TestBed.configureTestingModule({
    providers: [...serviceProviders, { provide: PopupService, useValue: { showPopup } }],
  });
  const ui = TestBed.inject(UIService);
  const press = () => ui.ask('Sure?', '', { yes: 'Yes', no: 'No' });
  // Whoever presses twice has said yes once.
  expect(await Promise.all([press(), press()])).toEqual([expected, false]);
  // The earlier question is settled and `isAsking` is false again, so this press gets the real
  // answer and not the automatic no.
  expect(await press()).toBe(expected);
});

it.each([
  ['leads on', 'the same', 'token', 1],
  ['leads nobody on who has come since', 'another', 'other', 0],
])('%s once closed in %s session', (_what, _which, access_token, calls) => {
  localStorage.clear();
  let close!: PopupCallback;
  const showPopup = async (...[, , , , onDismiss]: unknown[]) =>
    void (close = onDismiss as PopupCallback);
  TestBed.configureTestingModule({
    providers: [...serviceProviders, { provide: PopupService, useValue: { showPopup } }],
  });
  TestBed.inject(SessionRecord).openSession({ access_token: 'token' });
  const next = vi.fn();
  TestBed.inject(UIService).showAlert('Done', '', next);
  // The alert was opened under 'token'. Storing the same token leaves the session its own and
  // `next` runs once; storing 'other' makes it foreign, and `next` is skipped.
  TestBed.inject(LocalStorageService).saveData('login', { access_token });
  close({});
  expect(next).toHaveBeenCalledTimes(calls);
});
