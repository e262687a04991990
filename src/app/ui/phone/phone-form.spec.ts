import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup } from '@angular/forms';
import { Store, provideStore } from '@ngrx/store';
import { provideTranslateService } from '@ngx-translate/core';
import { AddressService } from '@app/core/address/address-service';
import { countries } from '@app/core/address/countries-slice';
import type { Country } from '@app/core/address/country';
import { reducers } from '@app/records/store/reducers';
import { PhoneForm } from './phone-form';

async function open(mobile: string) {
  TestBed.configureTestingModule({
    providers: [
      provideStore(reducers),
      provideTranslateService(),
      { provide: AddressService, useValue: { getCountries: async () => ({ success: false }) } },
    ],
  });
  const form = new FormGroup({
    mobileCountry: new FormControl('33'),
    mobile: new FormControl(mobile),
  });
  const fixture = TestBed.createComponent(PhoneForm);
  fixture.componentRef.setInput('phone', form);
  fixture.componentRef.setInput('isMobile', true);
  await fixture.whenStable();
  const field = fixture.nativeElement.querySelector('input') as HTMLInputElement;
  return { form, field };
}

it('lets an optional mobile number stay empty', async () => {
  const { form, field } = await open('');
  expect(form.value.mobile).toBe('');
  field.dispatchEvent(new Event('focus'));
  expect(field.value.trim()).toBe('0');
  field.dispatchEvent(new Event('blur'));
  expect([form.value.mobile, form.valid]).toEqual(['', true]);
});

it('groups the number for France only', async () => {
  const { form } = await open('612345678');
  expect(form.value.mobile).toBe('06 12 34 56 78');
  form.controls.mobileCountry.setValue('49');
  expect(form.value.mobile).toBe('0612345678');
  form.controls.mobileCountry.setValue('33');
  expect(form.value.mobile).toBe('06 12 34 56 78');
});

it('leaves a number selected, to be typed over', async () => {
  const { field } = await open('0612345678');
  field.select();
  field.dispatchEvent(new Event('focus'));
  expect([field.selectionStart, field.selectionEnd]).toEqual([0, 14]);
});

it.each([
  ['+32 470 12 34 56', '32', '470123456'],
  ['+39 (0)347 123 45 67', '39', '3471234567'],
  ['+1 684 733 12 34', '1684', '7331234'],
  ['+33 6 12 34 56 78', '33', '06 12 34 56 78'],
  ['+999 123 456', '33', '+999123456'],
])('takes the dialling code out of %s', async (typed, code, number) => {
  const { form, field } = await open('');
  const phoneCodeList = ['33', '32', '39', '1', '1684'].map((known) => ({
    code: known,
    name: known,
  }));
  TestBed.inject(Store).dispatch(countries.set([{ phoneCodeList } as Country]));
  field.value = typed;
  field.dispatchEvent(new Event('input'));
  field.dispatchEvent(new Event('blur'));
  expect(form.value).toEqual({ mobileCountry: code, mobile: number });
});
