/*
 * Runs raw codes through the service and checks state, text and detail. No translations are
 * loaded, so ngx-translate returns the keys themselves.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { TeletransmissionService } from './teletransmission-service';

// " 05" parses to 5 and "14x" to 14. "x5", an empty code and undefined give NaN, while 0, 23 and
// -5 have no row; all of these fall to `default`.
it.each([
  ['5', 'active', 'active', 'accepted'],
  [' 05', 'active', 'active', 'accepted'],
  [20, 'active', 'active', ''],
  ['17', 'inactive', 'inactive', ''],
  ['14x', 'suspence', 'waiting_activation', 'waiting.activation'],
  ['6', 'suspence', 'not_active', 'send_us_copy'],
  ['22', 'suspence', 'wainting_update', ''],
  ['0', 'suspence', 'unknown', 'contact_us'],
  ['23', 'suspence', 'unknown', 'contact_us'],
  ['-5', 'suspence', 'unknown', 'contact_us'],
  ['x5', 'suspence', 'unknown', 'contact_us'],
  ['', 'suspence', 'unknown', 'contact_us'],
  [undefined, 'suspence', 'unknown', 'contact_us'],
])('the code "%s" means %s: %s, %s', (code, state, text, detail) => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const service = TestBed.inject(TeletransmissionService);
  expect(service.getState(code).state).toBe(state);
  expect(service.getText(code)).toBe(`teletransmission.state.${text}`);
  // An empty `detail` stays empty instead of becoming a key prefix.
  expect(service.getDetail(code)).toBe(detail && `teletransmission.detail.${detail}`);
});
