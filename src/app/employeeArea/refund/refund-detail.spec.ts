import { TestBed } from '@angular/core/testing';
import { TranslateService, provideTranslateService } from '@ngx-translate/core';
import type { ReimbursementItem } from '@app/records/store/reimbursement-list';
import { serviceProviders } from '../../../testing/service-providers';
import { useWideScreen } from '../../../testing/wide-screen.testing';
import { RefundDetail } from './refund-detail';

useWideScreen();

const text = 'employeeArea.refund.details.paiement.';

function messageOf(
  value: number,
  mode: string,
  outcome: { instanceLabel: string; instanceRefused: boolean },
) {
  TestBed.configureTestingModule({
    providers: [...serviceProviders, provideTranslateService({ lang: 'fr' })],
  });
  TestBed.inject(TranslateService).setTranslation('fr', { [`${text}quorvane.partial`]: '' });
  const fixture = TestBed.createComponent(RefundDetail);
  fixture.componentRef.setInput('prestation', {
    picto: '',
    details: { quorvane: { value }, ...outcome },
    transaction: { mode, iban: '' },
  } as ReimbursementItem);
  fixture.detectChanges();
  const page: HTMLElement = fixture.nativeElement;
  return page.querySelector('dl + p')?.textContent ?? '';
}

const paid = { instanceLabel: '', instanceRefused: false };
const reason = 'Plafond atteint';

it.each([
  [12.5, 'V', paid, `${text}virement`],
  [12.5, 'C', paid, `${text}check`],
  [NaN, '', paid, `${text}thirdParty`],
  [0, 'V', { instanceLabel: reason, instanceRefused: true }, `${text}quorvane.null : ${reason}`],
  // This outcome has no text of its own.
  [0, 'V', { instanceLabel: reason, instanceRefused: false }, reason],
  [0, 'V', paid, ''],
])('a share of %s paid by "%s", %o: "%s"', (value, mode, outcome, message) => {
  expect(messageOf(value, mode, outcome)).toBe(message);
});
