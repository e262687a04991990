/*
 * Renders `RefundDetail` with small hand-made acts and reads the page, to check the payment
 * message and whose share is shown. Apart from one entry no translations are loaded, so most
 * expected messages are the keys themselves.
 */
import { TestBed } from '@angular/core/testing';
import { TranslateService, provideTranslateService } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import type { ReimbursementItem } from '@app/records/store/reimbursement-list';
import { serviceProviders } from '../../../testing/service-providers';
import { useWideScreen } from '../../../testing/wide-screen.testing';
import { RefundDetail } from './refund-detail';

useWideScreen();

const text = 'employeeArea.refund.details.paiement.';

function open(details: object, { mode = '', isBenefits = false } = {}): HTMLElement {
  TestBed.configureTestingModule({
    providers: [
      ...serviceProviders,
      provideTranslateService({ lang: 'fr' }),
      { provide: PlatformService, useValue: { isBenefits: () => isBenefits } },
    ],
  });
  // An empty translation makes `refusal` show the reason alone; without this entry the key would
  // come back and stand before it.
  TestBed.inject(TranslateService).setTranslation('fr', { [`${text}quorvane.partial`]: '' });
  const fixture = TestBed.createComponent(RefundDetail);
  fixture.componentRef.setInput('prestation', {
    picto: '',
    details,
    transaction: { mode, iban: '' },
  } as ReimbursementItem);
  // Comes after `setInput`, because reading a required input that has no value throws.
  fixture.detectChanges();
  return fixture.nativeElement;
}

const paid = { instanceLabel: '', instanceRefused: false };
const reason = 'Plafond atteint';

// NaN is not 0, so the third case goes on to the payment mode, and its empty mode means a third
// party.
it.each([
  [12.5, 'V', paid, `${text}virement`],
  [12.5, 'C', paid, `${text}check`],
  [NaN, '', paid, `${text}thirdParty`],
  [0, 'V', { instanceLabel: reason, instanceRefused: true }, `${text}quorvane.null : ${reason}`],
  // This outcome has no text of its own.
  [0, 'V', { instanceLabel: reason, instanceRefused: false }, reason],
  [0, 'V', paid, ''],
])('a share of %s paid by "%s", %o: "%s"', (value, mode, outcome, message) => {
  const page = open({ quorvane: { value }, ...outcome }, { mode });
  // A missing paragraph counts as an empty message.
  expect(page.querySelector('dl + p')?.textContent ?? '').toBe(message);
});

it.each([
  ['the plan', false, '12,50'],
  ['the insurer, for people abroad', true, '80,00'],
])('shows what %s has paid', (_, isBenefits, amount) => {
  // The two shares differ, so the amount found tells which one was picked.
  const quorvane = { value: 12.5, formattedValue: '12,50' };
  const page = open({ ...paid, quorvane, compagnie: '80,00' }, { isBenefits });
  expect(page.querySelector('dl')?.textContent).toContain(amount);
});
