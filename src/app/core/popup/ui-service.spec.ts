import { TestBed } from '@angular/core/testing';
import { serviceProviders } from '../../../testing/service-providers';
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
  const answer = TestBed.inject(UIService).ask('Sure?', '', { yes: 'Yes', no: 'No' });
  expect(await answer).toBe(expected);
});
