/*
 * Checks how a bank account is shown: the grouping of its number, the link to where it is changed
 * and the name of its country. The component's tests go through `open`, which sets the edition and
 * the router's address before it creates the component. The IBAN cases call the pipe directly and
 * need no test module.
 */
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { TranslateService, provideTranslateService } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { BankReadOnly } from './bank-read-only';
import { IbanPipe } from './iban-pipe';

const bank = {
  accountFullname: 'EMMA WILSON',
  bankNumber: 'DE89370400440532013000',
  country: 'D',
  institution: 'BERLIN',
  bic: 'DEUTDEFF',
  currency: 'EUR',
};

async function open(address: string, isBenefits = true) {
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      provideTranslateService({ lang: 'fr' }),
      { provide: PlatformService, useValue: { isBenefits: () => isBenefits } },
    ],
  });
  // Nothing navigates: the getter is replaced before the component is created, so the first render
  // already has this address.
  vi.spyOn(TestBed.inject(Router), 'url', 'get').mockReturnValue(address);
  const fixture = TestBed.createComponent(BankReadOnly);
  fixture.componentRef.setInput('bank', bank);
  await fixture.whenStable();
  return { fixture, page: fixture.nativeElement as HTMLElement };
}

it.each([
  ['ABCDEFGHIJ', 'ABCD EFGH IJ'],
  [' fr7 63 000', 'fr76 3000'],
  ['', ''],
  [undefined, ''],
])('shows the IBAN "%s" as "%s"', (iban, expected) => {
  expect(new IbanPipe().transform(iban)).toBe(expected);
});

// The last address contains "validation" too, but its prefix is tested first and leaves no link.
it.each([
  [
    '/mon-espace/mon-identite',
    '/mon-espace/mes-demandes/modifier-mon-contrat-ou-mes-beneficiaires',
  ],
  ['/espace-adhesion/etape/validation', '/espace-adhesion/etape/mes-coordonnees-bancaires'],
  ['/mon-espace-drh/adhesion/123/validation', undefined],
])('on %s leads to %s', async (address, link) => {
  const { page } = await open(address);
  expect(page.querySelector('a')?.getAttribute('href') ?? undefined).toBe(link);
});

it('names the bank country in the language in use, and only to expatriates', async () => {
  const { fixture, page } = await open('/mon-espace/mon-identite');
  expect(page.textContent).toContain('ALLEMAGNE');
  TestBed.inject(TranslateService).use('en');
  await fixture.whenStable();
  expect(page.textContent).toContain('GERMANY');

  // A test module can't be configured again once it has been used, so the second `open` needs a
  // reset.
  TestBed.resetTestingModule();
  const others = await open('/mon-espace/mon-identite', false);
  expect(others.page.querySelectorAll('dd')).toHaveLength(2);
  expect(others.page.querySelector('a')).toBeNull();
});
