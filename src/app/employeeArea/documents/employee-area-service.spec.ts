/*
 * Checks where the answer to the teletransmission popup leads, and what a member is told after
 * asking for a card. The popup, the alerts and the card service are stubs, so each row sets the
 * member's answer or the back office's reply and reads the outcome from the recorded calls.
 */
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { SessionOver } from '@app/core/http/session-over';
import { PlatformService } from '@app/core/platform/platform-service';
import { type PopupCallback, PopupService } from '@app/core/popup/popup-service';
import { UIService } from '@app/core/popup/ui-service';
import { serviceProviders } from '../../../testing/service-providers';
import { EmployeeAreaPdfService } from './employee-area-pdf-service';
import { EmployeeAreaService } from './employee-area-service';

// Teletransmission that is on leads to /0/, and one that is off to /1/. The slash and the space in
// the name are encoded, so it stays one path segment.
it.each([
  [true, 'confirm', '/0/JEAN%2FLUC%20A'],
  [false, 'confirm', '/1/JEAN%2FLUC%20A'],
  [true, 'cancel', undefined],
])('teletransmission on: %s, then %s, opens %s', (isActive, role, expected) => {
  // The callback is the fifth argument. Calling it at once means the navigation has been asked for
  // by the time changeTeletransmission returns.
  const showPopup = vi.fn((...popup: unknown[]) => (popup[4] as PopupCallback)({ role }));
  TestBed.configureTestingModule({
    providers: [
      ...serviceProviders,
      provideRouter([]),
      { provide: PopupService, useValue: { showPopup } },
    ],
  });
  // There are no routes here, so the navigation is replaced and only its address is looked at.
  const open = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);

  TestBed.inject(EmployeeAreaService).changeTeletransmission(isActive, 'JEAN/LUC A');

  const request = '/mon-espace/mes-demandes/modifier-mon-contrat-ou-mes-beneficiaires';
  // After a cancel both sides are undefined: no call was recorded, and the expected address is
  // missing.
  expect(open.mock.calls[0]?.[0].toString()).toBe(expected && request + expected);
});

/**
 * Has the fields of both kinds of card reply, so one record can stand for either.
 */
const failed = { success: false, hasCard: false };

it.each([
  ['a card in the making', false, { success: true, data: '', status: 204 }, /en cours d’édition/],
  ['a broken line', false, { ...failed, data: undefined, status: 0 }, /problème technique/],
  ['an ended session', false, { ...failed, data: new SessionOver(), status: 0 }, undefined],
  ['an expatriate without a card', true, { ...failed, success: true }, /problème technique/],
])('answers the press for a card after %s', async (_, isBenefits, answer, text) => {
  const showAlert = vi.fn();
  // Both methods give the row's answer, whichever of them the service asks.
  const cards = { getCarteTiersPayant: async () => answer, hasAssisterCard: async () => answer };
  TestBed.configureTestingModule({
    providers: [
      ...serviceProviders,
      { provide: UIService, useValue: { showAlert } },
      { provide: EmployeeAreaPdfService, useValue: cards },
    ],
  });
  vi.spyOn(TestBed.inject(PlatformService), 'isBenefits').mockReturnValue(isBenefits);

  await TestBed.inject(EmployeeAreaService).getMemberCards();

  // The message is the second argument. Comparing the whole list also checks the count: one alert,
  // or none after an ended session.
  const told = showAlert.mock.calls.map(([, message]) => message);
  expect(told).toEqual(text ? [expect.stringMatching(text)] : []);
});
