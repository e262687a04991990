/*
 * Runs the request for another contributions account through the rendered component, from the
 * opening button to the answer of the back office. One body covers acceptance and refusal: in both
 * a single alert is expected, and the IBAN field tells the outcome by being gone or still there.
 */
import { TestBed } from '@angular/core/testing';
import { UIService } from '@app/core/popup/ui-service';
import { answer } from '../../../../testing/answer';
import { serviceProviders } from '../../../../testing/service-providers';
import { useWideScreen } from '../../../../testing/wide-screen.testing';
import { LevyAccount } from './levy-account';

useWideScreen();

// Each row holds the HTTP status answered and whether the field is still on the page afterwards.
it.each([
  [200, false],
  [400, true],
])(
  'answered %i, another account for contributions stays to be corrected: %s',
  async (status, stays) => {
    const showAlert = vi.fn();
    TestBed.configureTestingModule({
      providers: [...serviceProviders, { provide: UIService, useValue: { showAlert } }],
    });
    const fixture = TestBed.createComponent(LevyAccount);
    const levy = { accountFullname: 'CLAIRE MARTIN', bankNumber: 'FR7630006000011234567890189' };
    fixture.componentRef.setInput('levy', levy);
    fixture.componentRef.setInput('canChange', true);
    await fixture.whenStable();
    const element: HTMLElement = fixture.nativeElement;
    // The first button opens the form; the IBAN input is looked up only after that.
    element.querySelector('button')!.click();
    await fixture.whenStable();

    const iban = element.querySelector('input')!;
    // Typed with spaces on purpose: the body expected below has none, while the old IBAN goes
    // along as it was given.
    iban.value = 'BE68 5390 0754 7034';
    iban.dispatchEvent(new Event('input'));
    element.querySelector<HTMLElement>('[type=submit]')!.click();
    const { body } = await answer('/backoffice/api/mesEchanges/rib/cotisation', {}, status);
    expect(body).toEqual({ nouvelIban: 'BE68539007547034', ancienIban: levy.bankNumber });
    // A refusal is told, or the mandate that comes by post: never both.
    await vi.waitFor(() => expect(showAlert).toHaveBeenCalledOnce());
    // `isConnected` turns false once Angular has removed the input, which means that the form has
    // closed.
    await vi.waitFor(() => expect(iban.isConnected).toBe(stays));
  },
);
