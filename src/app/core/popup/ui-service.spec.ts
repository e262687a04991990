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
  const ui = TestBed.inject(UIService);
  const press = () => ui.ask('Sure?', '', { yes: 'Yes', no: 'No' });
  // Whoever presses twice has said yes once.
  expect(await Promise.all([press(), press()])).toEqual([expected, false]);
  expect(await press()).toBe(expected);
});
