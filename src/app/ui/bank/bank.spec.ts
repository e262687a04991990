/*
 * Checks the IBAN and BIC rules as plain functions, then the bank form as its user meets it. The
 * form's test keeps hold of the group it hands to the component: it changes the account type or
 * types into the field, then reads the number of fields, the validity and the control's value.
 * After a change of type it waits for the render before it counts.
 */
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup } from '@angular/forms';
import { provideStore } from '@ngrx/store';
import { provideTranslateService } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { reducers } from '@app/records/store/reducers';
import { Bank } from './bank';
import { bicRule } from './custom-bic';
import { checkIban } from './iban';

const french = 'FR76 3000 6000 0112 3456 7890 189';
const german = 'DE89 3704 0044 0532 0130 00';

describe('an IBAN', () => {
  // Structure comes before country: the German number with 88 for 89 fails its check digits, while
  // the sound one fails only for its country. The American one has no pattern to break, so the
  // edition alone decides.
  it.each([
    [french, false, null],
    [' fr7630006000011234567890189', false, null],
    ['BE68 5390 0754 7034', false, null],
    ['IBAN : fr76-3000-6000-0112-3456-7890-189', false, null],
    ['FR76 3000 6000 0112 3456 7890 198', false, 'ibanValidator'],
    ['FR76 3000 6000 0112 3456 7890 18', false, 'ibanValidator'],
    [german, false, 'ibanInvalidCountry'],
    [german, true, null],
    ['DE88 3704 0044 0532 0130 00', true, 'ibanValidator'],
    ['US12 3456 7890', true, null],
    ['US12 3456 7890', false, 'ibanInvalidCountry'],
  ])('%s (benefits edition %s): %s', (iban, isBenefits, expected) => {
    expect(checkIban(iban, isBenefits)).toEqual(expected && { validator: { value: expected } });
  });

  it('of one character is both wrong and foreign', () => {
    // Both keys hold false here, unlike other failures, so the keys alone are compared.
    expect(Object.keys(checkIban('F', false) ?? {})).toEqual([
      'ibanValidator',
      'ibanInvalidCountry',
    ]);
  });
});

// Signs five and six of a BIC name its country: the BE of GEBABEBB is refused for F, but passes
// for USA, which has no letters to compare.
it.each([
  ['F', 'BNPAFRPP', true],
  ['F', 'bnpafrpp', true],
  ['F', 'GEBABEBB', false],
  ['F', '', true],
  ['USA', 'GEBABEBB', true],
])('for an account in %s, the BIC "%s" passes: %s', (country, value, expected) => {
  const bic = new FormControl(value);
  // Building the group gives `bic` its parent, through which the rule finds `country`.
  new FormGroup({ country: new FormControl(country), bic });
  expect(bicRule(bic) === null).toBe(expected);
});

it('asks for a holder only while the account is somebody else’s, and sends a clean IBAN', async () => {
  TestBed.configureTestingModule({
    providers: [
      provideStore(reducers),
      provideTranslateService(),
      {
        provide: PlatformService,
        useValue: { isBenefits: () => false, isDrhPlatform: () => false },
      },
    ],
  });
  const accountType = new FormControl('OTHER');
  const form = new FormGroup({
    accountType,
    accountFullname: new FormControl(''),
    bankNumber: new FormControl(french),
    bic: new FormControl(''),
  });
  const fixture = TestBed.createComponent(Bank);
  fixture.componentRef.setInput('bank', form);
  await fixture.whenStable();
  const inputs = () => fixture.nativeElement.querySelectorAll('input, select').length;
  // Holder and IBAN show; the empty holder's name makes the group invalid.
  expect([inputs(), form.valid]).toEqual([2, false]);

  accountType.setValue('INSURED');
  await fixture.whenStable();
  expect([inputs(), form.valid]).toEqual([1, true]);

  const iban = fixture.nativeElement.querySelector('input') as HTMLInputElement;
  iban.value = 'IBAN be68-5390-0754-7034';
  iban.dispatchEvent(new Event('input'));
  // The control has the clean number at each input, while the field is regrouped only on blur.
  expect(form.value.bankNumber).toBe('BE68539007547034');
  iban.dispatchEvent(new Event('blur'));
  expect(iban.value).toBe('BE68 5390 0754 7034');

  accountType.setValue('MIXTE');
  await fixture.whenStable();
  expect(inputs()).toBe(2);
});
