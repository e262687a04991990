import { provideHttpClient } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup } from '@angular/forms';
import { provideTranslateService } from '@ngx-translate/core';
import { AddressService } from '@app/core/address/address-service';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { makeZipcodeValidator } from '../validators/make-zipcode-validator';
import { Address } from './address';
import { StreetService } from './street-service';

const cities: Record<string, string[]> = {
  44000: ['NANTES'],
  49080: ['BOUCHEMAINE', 'FENEU'],
  12345: [],
};
const isDone = vi.fn(({ success }: { success: boolean }) => success);
const getCities = vi.fn(async (zip: string) =>
  zip in cities
    ? { success: true, data: cities[zip].map((city) => ({ city })) }
    : { success: false, data: 'lost' },
);
const streets = ["Rue de l'Eglise", 'Rue du Sacre-Coeur', 'Rue Merciere'];
const findStreets = async (_zip: string, text: string) => ({
  success: true,
  data: streets.filter((name) => name.includes(text)),
});

async function open(values: Record<string, string>) {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideTranslateService(),
      { provide: ErrorService, useValue: { isDone } },
      { provide: PlatformService, useValue: { isBenefits: () => false } },
      {
        provide: AddressService,
        useValue: { getCountries: async () => ({ success: true, data: [] }), getCities },
      },
      { provide: StreetService, useValue: { findStreets } },
    ],
  });
  const names = ['country', 'zipcode', 'city', 'number', 'street', 'label', 'street2'];
  const form = new FormGroup(
    Object.fromEntries(names.map((name) => [name, new FormControl(values[name] ?? '')])),
  );
  const fixture = TestBed.createComponent(Address);
  fixture.componentRef.setInput('address', form);
  fixture.componentRef.setInput('setValidateurs', true);
  await fixture.whenStable();
  return { fixture, form, page: fixture.nativeElement as HTMLElement };
}

it.each([
  ['44000', '', 'NANTES'],
  ['49080', 'FENEU', 'FENEU'],
  ['49080', 'NANTES', ''],
  ['4900', 'NANTES', 'NANTES'],
  ['99999', 'NANTES', 'NANTES'],
])('with the zip code %s, the city "%s" becomes "%s"', async (zipcode, city, expected) => {
  const { form } = await open({ zipcode, city });
  expect(form.value).toMatchObject({ country: 'FRANCE', city: expected });
  const isTold = isDone.mock.results.some(({ value }) => !value);
  expect(isTold).toBe(zipcode === '99999');
  isDone.mockClear();
});

it('says that no city has a zip code, until another is given', async () => {
  const { form, page } = await open({ zipcode: '12345' });
  const { zipcode } = form.controls;
  expect(zipcode.errors).toEqual({ validator: { value: 'zipcodeUnknown' } });
  zipcode.setValue('44000');
  page.querySelector('input')?.dispatchEvent(new Event('change'));
  // Until the town has come, the form is not ready to be sent.
  expect(form.pending).toBe(true);
  await vi.waitFor(() => expect(form.value['city']).toBe('NANTES'));
  expect(zipcode.valid).toBe(true);
});

it('forgets the city of the former zip code when the new one cannot be had, and asks again', async () => {
  const { form, page } = await open({ zipcode: '49080', city: 'FENEU' });
  getCities.mockResolvedValueOnce({ success: false, data: 'lost' });
  const zipcode = page.querySelector<HTMLInputElement>('[formcontrolname=zipcode]')!;
  zipcode.value = '44000';
  zipcode.dispatchEvent(new Event('input'));
  zipcode.dispatchEvent(new Event('change'));
  await vi.waitFor(() => expect(form.value['city']).toBe(''));
  page.querySelector('select')!.dispatchEvent(new Event('focus'));
  await vi.waitFor(() => expect(form.value['city']).toBe('NANTES'));
});

it('leaves the focus to a city that the zip code decides alone', async () => {
  const { page } = await open({ zipcode: '44000' });
  expect(page.querySelector('select')?.matches(':enabled[aria-disabled=true]')).toBe(true);
});

it('keeps the cities of the last zip code, whichever answer comes last', async () => {
  let answerLate!: (answer: Awaited<ReturnType<typeof getCities>>) => void;
  getCities.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)));
  const { fixture, form } = await open({ zipcode: '44000' });
  form.controls['zipcode'].setValue('49080');
  form.controls['city'].setValue('FENEU');
  fixture.componentRef.setInput('changeCity', true);
  await fixture.whenStable();
  answerLate({ success: true, data: [{ city: 'NANTES' }] });
  await fixture.whenStable();
  expect(form.value['city']).toBe('FENEU');
});

it('leaves a recorded British zip code as it is, and takes the blanks out of a typed one', async () => {
  const { form, page } = await open({ country: 'GRDE BRETAGNE', zipcode: 'NW1 6XE' });
  expect(form.value['zipcode']).toBe('NW1 6XE');
  const input = page.querySelector<HTMLInputElement>('[formcontrolname=zipcode]')!;
  input.value = 'SW1A 2AA';
  input.dispatchEvent(new Event('input'));
  input.dispatchEvent(new Event('change'));
  expect(form.value['zipcode']).toBe('SW1A2AA');
});

it.each([
  ['14 bis', '14B'],
  ['14TER ', '14T'],
  ['14 b', '14B'],
  ['14', '14'],
  ['12-14', '12-14'],
  ['', ''],
])('the house number "%s" is kept as "%s"', async (typed, kept) => {
  const { form, page } = await open({});
  const input = page.querySelector<HTMLInputElement>('[formcontrolname=number]')!;
  input.value = typed;
  input.dispatchEvent(new Event('input'));
  input.dispatchEvent(new Event('change'));
  expect(form.value['number']).toBe(kept);
});

it.each([
  ['Avenue du Maréchal de Lattre de Tassigny', 'AV du MAL de Lattre de Tassigny'],
  ['Boulevard du Président Franklin Roosevelt', 'BD du PDT Franklin Roosevelt'],
  ['Avenue du Maréchal Foch', 'Avenue du Maréchal Foch'],
])('the street "%s" is kept as "%s"', async (typed, kept) => {
  const { form, page } = await open({});
  const input = page.querySelector<HTMLInputElement>('[formcontrolname=street]')!;
  input.value = typed;
  input.dispatchEvent(new Event('input'));
  input.dispatchEvent(new Event('blur'));
  expect(form.value['street']).toBe(kept);
});

/** Writes a text in place of what stands in the street. */
async function writeStreet(page: HTMLElement, text: string) {
  const street = page.querySelector<HTMLInputElement>('[formcontrolname=street]')!;
  street.dispatchEvent(new Event('beforeinput'));
  street.value = text;
  street.dispatchEvent(new Event('input'));
  await new Promise((resolve) => setTimeout(resolve));
  return street;
}

const notFound = 'form.address.street.notFound';

it.each([
  ['rue mercière', 'Rue Merciere'],
  ['RUE DE L’ÉG', "Rue de l'Eglise"],
  ['sacré cœur', 'Rue du Sacre-Coeur'],
])('"%s" finds %s', async (typed, name) => {
  const { page } = await open({ zipcode: '69002', street: 'Rue' });
  await writeStreet(page, typed);
  expect(page.querySelector('[role=option]')?.textContent.trim()).toBe(name);
});

it('says that no street was found until street or town change, and only of what was asked', async () => {
  const { fixture, page } = await open({ zipcode: '69002', street: 'Avenue' });
  const told = async () => {
    await fixture.whenStable();
    return page.querySelector('.field-hint')?.textContent;
  };
  await writeStreet(page, 'Rue Merciere');
  expect(await told()).toBeUndefined();
  const street = await writeStreet(page, 'Rue Merciere bis');
  expect(await told()).toBe(notFound);
  street.dispatchEvent(new Event('blur'));
  expect(await told()).toBe(notFound);
  page.querySelector('[formcontrolname=zipcode]')!.dispatchEvent(new Event('input'));
  expect(await told()).toBeUndefined();
});

it('sends nothing with Enter in a street, whether streets are suggested or not', async () => {
  const { page } = await open({ zipcode: '69002', street: 'Rue' });
  const enter = () => new KeyboardEvent('keydown', { key: 'Enter', cancelable: true });
  const street = await writeStreet(page, 'Rue');
  expect(page.querySelector('[role=option]')).toBeTruthy();
  expect(street.dispatchEvent(enter())).toBe(false);
  expect(page.querySelector('[role=option]')).toBeNull();
  // The answer to what was typed last comes late.
  street.dispatchEvent(new Event('beforeinput'));
  expect(street.dispatchEvent(enter())).toBe(false);
  await new Promise((resolve) => setTimeout(resolve));
  expect(page.querySelector('[role=option]')).toBeNull();
  expect(street.value).toBe('Rue');

  await writeStreet(page, 'Rue M');
  street.dispatchEvent(new KeyboardEvent('keydown', { key: 'ArrowDown' }));
  street.dispatchEvent(new Event('beforeinput'));
  await new Promise((resolve) => setTimeout(resolve));
  street.dispatchEvent(enter());
  expect(street.value).toBe('Rue Merciere');
});

it('lets the town of another country be typed, accents included', async () => {
  const { fixture, form, page } = await open({ zipcode: '80331', city: 'München' });
  expect(form.controls['city'].valid).toBe(false);
  form.controls['country'].setValue('ALLEMAGNE');
  fixture.componentRef.setInput('changeCity', true);
  await fixture.whenStable();
  expect(page.querySelectorAll('select')).toHaveLength(0);
  expect(form.controls['city'].valid).toBe(true);
});

it.each([
  ['FRANCE', '44000', null],
  ['', '44000', null],
  ['FRANCE', '4400', 'zipcodeFrValidator'],
  ['FR', '', 'zipcodeFrValidator'],
  ['GRDE BRETAGNE', 'SW1A-2AA', null],
  ['GRDE BRETAGNE', 'NW1 6XE', null],
  ['GRDE BRETAGNE', 'SW1-A-2AA', 'zipcodeValidator'],
  ['GRDE BRETAGNE', '12345678901', 'zipcodeValidator'],
])('in "%s" the zip code "%s": %s', (country, value, expected) => {
  const zipcode = new FormControl(value, makeZipcodeValidator());
  new FormGroup({ country: new FormControl(country), zipcode });
  zipcode.updateValueAndValidity();
  expect(zipcode.errors).toEqual(expected && { validator: { value: expected } });
});
