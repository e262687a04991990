import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { type PopupCallback, PopupService } from '@app/core/popup/popup-service';
import { serviceProviders } from '../../../testing/service-providers';
import { EmployeeAreaService } from './employee-area-service';

it.each([
  [true, 'confirm', '/0/JEAN%2FLUC%20A'],
  [false, 'confirm', '/1/JEAN%2FLUC%20A'],
  [true, 'cancel', undefined],
])('teletransmission on: %s, then %s, opens %s', (isActive, role, expected) => {
  const showPopup = vi.fn((...popup: unknown[]) => (popup[4] as PopupCallback)({ role }));
  TestBed.configureTestingModule({
    providers: [
      ...serviceProviders,
      provideRouter([]),
      { provide: PopupService, useValue: { showPopup } },
    ],
  });
  const open = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);

  TestBed.inject(EmployeeAreaService).changeTeletransmission(isActive, 'JEAN/LUC A');

  const request = '/mon-espace/mes-demandes/modifier-mon-contrat-ou-mes-beneficiaires';
  expect(open.mock.calls[0]?.[0].toString()).toBe(expected && request + expected);
});
