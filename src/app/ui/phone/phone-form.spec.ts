/*
 * Drives the rendered phone form through real DOM events and reads the result from the host's form
 * group. `open` builds the form with a small list of countries, and `type` plays keys or a paste
 * between a focus and a blur. The cases follow a number from its entry, through grouping and the
 * move of its dialling code, to the failure reported and the country shown.
 */
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup } from '@angular/forms';
import { Store, provideStore } from '@ngrx/store';
import { provideTranslateService } from '@ngx-translate/core';
import { countries } from '@app/core/address/countries-slice';
import type { Country } from '@app/core/address/country';
import { joinInternationalNumber } from '@app/core/reference/international-number';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { reducers } from '@app/records/store/reducers';
import { PhoneForm } from './phone-form';

/**
 * Country row to dialling code. Two codes are shared on purpose: CDN stands before USA and V
 * before I, so the last test can tell whether the number's own row is put first.
 */
const rows = {
  F: '33',
  B: '32',
  D: '49',
  GB: '44',
  BFA: '226',
  BS: '1242',
  CDN: '1',
  USA: '1',
  V: '39',
  I: '39',
};

/**
 * `inputs` are spread last, so a test can override `isMobile` or add `required`.
 */
async function open(mobile: string | null, mobileCountry = '33', inputs = {}) {
  // Some tests open several forms in a loop, and a test module cannot be configured again once it
  // has been used.
  TestBed.resetTestingModule();
  TestBed.configureTestingModule({
    providers: [provideStore(reducers), provideTranslateService()],
  });
  const list = Object.entries(rows).map(([row, code]) => ({
    code: row,
    phoneCodeList: [{ code, name: row }],
  }));
  TestBed.inject(Store).dispatch(countries.set(list as Country[]));
  const form = new FormGroup({
    mobileCountry: new FormControl(mobileCountry),
    mobile: new FormControl(mobile),
  });
  const fixture = TestBed.createComponent(PhoneForm);
  for (const [name, value] of Object.entries({ phone: form, isMobile: true, ...inputs })) {
    fixture.componentRef.setInput(name, value);
  }
  // The first rendering runs `ngOnInit`, which already rewrites a recorded number in the form that
  // its code asks for.
  await fixture.whenStable();
  const field = fixture.nativeElement.querySelector('input') as HTMLInputElement;
  const select = fixture.nativeElement.querySelector('select') as HTMLSelectElement;
  return { form, field, select };
}

/** Key by key, or pasted as one part, where the caret is or over what is selected. */
function type(field: HTMLInputElement, parts: Iterable<string>): void {
  field.dispatchEvent(new Event('focus'));
  // A string is walked character by character, as if typed; an array with one string arrives
  // whole, as if pasted.
  for (const data of parts) {
    // `setRangeText` fires no event, hence the one sent by hand below. The selection is read anew
    // for each part because the component moves the caret after grouping.
    field.setRangeText(data, field.selectionStart!, field.selectionEnd!, 'end');
    field.dispatchEvent(new InputEvent('input', { data }));
  }
  field.dispatchEvent(new Event('blur'));
}

it('lets an optional mobile number stay empty', async () => {
  const { form, field } = await open('');
  expect(form.value.mobile).toBe('');
  field.dispatchEvent(new Event('focus'));
  // The 0 is followed by the non-breaking spaces of the empty slots, which `trim` removes.
  expect(field.value.trim()).toBe('0');
  field.dispatchEvent(new Event('blur'));
  // A text of nothing but zeros and spaces is emptied on leaving, so the 0 shown by the field does
  // not count as a number.
  expect([form.value.mobile, form.valid]).toEqual(['', true]);
});

it('groups the number for France only', async () => {
  const { form } = await open('612345678');
  expect(form.value.mobile).toBe('06 12 34 56 78');
  // A change of code writes the number again without its spaces; the 0 added under France stays.
  form.controls.mobileCountry.setValue('49');
  expect(form.value.mobile).toBe('0612345678');
  form.controls.mobileCountry.setValue('33');
  expect(form.value.mobile).toBe('06 12 34 56 78');
});

it('leaves a number selected, to be typed over', async () => {
  const { field } = await open('0612345678');
  field.select();
  field.dispatchEvent(new Event('focus'));
  // Ten digits and four gaps make 14 characters: the focus must not collapse the selection.
  expect([field.selectionStart, field.selectionEnd]).toEqual([0, 14]);
});

// What is typed, then the code and number expected after the blur. "+32 470 12 34 56" is split
// into 32 and 470123456. "0339123456" begins with neither 33 nor 0033, so its 33 is no dialling
// code. "+999 123 456" belongs to no known country and stays whole under 33.
it.each([
  ['0612345678', '33', '0612345678'],
  ['0339123456', '33', '0339123456'],
  ['+33 6 12 34 56 78', '33', '0612345678'],
  ['0033612345678', '33', '0612345678'],
  ['33 6 12 34 56 78', '33', '0612345678'],
  ['00612345678', '33', '0612345678'],
  ['+32 470 12 34 56', '32', '470123456'],
  ['0032470123456', '32', '470123456'],
  ['+39 (0)347 123 45 67', '39', '3471234567'],
  ['+1 242 555 12 34', '1242', '5551234'],
  ['+999 123 456', '33', '+999123456'],
  ['(+33) 6 12 34 56 78', '33', '0612345678'],
  ['Portable : 0033 6 12 34 56 78', '33', '0612345678'],
  ['\u202d+33 6 12 34 56 78\u202c', '33', '0612345678'],
  ['(+32) 470 12 34 56', '32', '470123456'],
])('takes %s as +%s %s', async (typed, code, number) => {
  for (const parts of [typed, [typed]]) {
    // Once into an empty field, and once over a selected number, of which nothing may remain.
    for (const former of ['', '0698765432']) {
      const { form, field } = await open(former);
      field.select();
      type(field, parts);
      const { mobileCountry, mobile } = form.value;
      expect([mobileCountry, stripSpaces(mobile)]).toEqual([code, number]);
    }
  }
});

// Foreign numbers typed while France is still chosen. "347 123 4567" would have eleven digits with
// a 0 in front, so it is left as typed and no digit is lost to the French pairs.
it.each([
  ['07911 123456', '44', '+447911123456'],
  ['0151 99999999', '49', '+4915199999999'],
  ['347 123 4567', '39', '+393471234567'],
  ['06 698 12345', '39', '+390669812345'],
  ['07 12 34 56', '226', '+22607123456'],
])('keeps %s whole until its country is chosen', async (typed, code, expected) => {
  // Some also pass for French: "06 698 12345" is a 0 and nine digits, while "0151 99999999" has
  // twelve. A shorter one such as "07 12 34 56" is valid too, as the number is not required here.
  const isFrench = /^0(\s?\d){0,9}$/.test(typed);
  for (const parts of [typed, [typed]]) {
    const { form, field } = await open('');
    type(field, parts);
    expect([stripSpaces(field.value), form.valid]).toEqual([stripSpaces(typed), isFrench]);
    form.controls.mobileCountry.setValue(code);
    expect(joinInternationalNumber(code, form.value.mobile!)).toBe(expected);
  }
});

// Code, number, whether it is required, and the failure expected. "06 44 5" is accepted while the
// number is optional and refused once it is required.
it.each([
  ['33', '06 12 34 56 78', true, undefined],
  ['33', '01 44 55 66 77', false, 'prefixMobileFrValidator'],
  ['33', '06 44 5', false, undefined],
  ['33', '06 44 5', true, 'frenchPhoneValidator'],
  ['33', '06 12 34 56 789', false, 'frenchPhoneValidator'],
  ['', '0612345678', false, 'phoneCountryValidator'],
  ['32', '0470123456', false, undefined],
  ['32', '+999 123 456', false, 'phoneCountryValidator'],
  ['32', '00999123456', false, 'phoneCountryValidator'],
  ['32', '0470 12 34', false, 'frenchPhoneValidator'],
  ['44', '06 12 34 56 78', false, 'frenchPhoneValidator'],
])('+%s %s, required: %s, is told %s', async (code, number, required, expected) => {
  const { form } = await open(number, code, { required });
  const { mobile } = form.controls;
  // `CustomPhoneCountry` does not examine a foreign number while it and its code are both
  // pristine. Marking alone runs no validator, hence the update that follows.
  mobile.markAsDirty();
  mobile.updateValueAndValidity();
  expect(mobile.errors?.['validator']?.value).toBe(expected);
});

// Nothing is touched here, so the recorded numbers stay valid unexamined. An American number
// brings USA before CDN; a Canadian one has no entry in the component's `rows`, so the order of
// the list decides.
it.each([
  ['1', '2125550123', 'USA'],
  ['1', '5145550123', 'CDN'],
  ['39', '3471234567', 'I'],
  ['226', '7123456', 'BFA'],
])('shows the recorded number +%s %s as one of %s', async (code, number, row) => {
  const { form, select } = await open(number, code);
  expect(form.valid).toBe(true);
  expect(select.selectedOptions[0].text).toBe(row);
});
