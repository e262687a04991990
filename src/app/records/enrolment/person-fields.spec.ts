/*
 * Checks the conversions between single record fields and the several fields of a form: phone
 * numbers, addresses and fund codes. Beyond each direction alone, it checks that what a person has
 * not edited survives being read and written back.
 */
import {
  formatPhoneFromMiddleware,
  readAddress,
  writeAddress,
  writeFund,
  writePhones,
} from './person-fields';
import type { ContactForm } from './save-identity';

// The number's own prefix wins over the noted code: "+447911123456" gives 44 even when "447" was
// noted. Without either, the number stays whole and has no code.
it.each([
  ['+33612345678', '33', '33', '612345678', '6 12 34 56 78'],
  ['+33612345678', '', '33', '612345678', '6 12 34 56 78'],
  ['+447911123456', '', '44', '7911123456', '7911123456'],
  ['+447911123456', '447', '44', '7911123456', '7911123456'],
  ['0032470123456', '', '32', '470123456', '470123456'],
  ['0612345678', '', '', '0612345678', '0612345678'],
  ['', '33', '', '', ''],
])('"%s" with the code "%s" is +%s %s', (phone, typedCode, countryCode, phoneNumber, shown) => {
  expect(formatPhoneFromMiddleware(phone, typedCode)).toEqual({
    countryCode,
    phoneNumber,
    phoneNumberFormatted: shown,
  });
});

// The leading zero goes for 33 but stays for 39. If the code or the number is missing, nothing is
// stored.
it.each([
  ['33', '06 12 34 56 78', '+33612345678'],
  ['39', '06 1234', '+39061234'],
  ['', '0612345678', ''],
  ['33', '', ''],
])('+%s %s is stored as "%s"', (code, number, stored) => {
  const contact = { phoneCountry: code, phone: number } as ContactForm;
  expect(writePhones(contact, { type: 'A' }).telephone).toBe(stored);
});

// A round trip as an untouched form makes it: split, then joined again with the former value and
// its code at hand.
it.each([
  ['0612345678', ''],
  ['470123456', '32'],
  ['+2267123456', ''],
  ['+320470123456', '32'],
])('leaves the recorded number %s as it is, with the code "%s"', (recorded, mobile) => {
  const entry = { type: 'A' as const, telephonePortable: recorded };
  const misc = { beneficiaryPhoneCodeList: { A: { mobile, phone: '' } } };
  const { countryCode, phoneNumber } = formatPhoneFromMiddleware(recorded, mobile);
  const contact = { mobileCountry: countryCode, mobile: phoneNumber } as ContactForm;
  expect(writePhones(contact, entry, misc).telephonePortable).toBe(recorded);
});

it('keeps the back office’s own name of a town until the person moves', () => {
  const former = {
    voie: '12 RUE X',
    bureauDistributeur: 'ST OUEN',
    localite: 'SAINT-OUEN',
    autre: 1,
  };
  const form = readAddress(former)!;
  // The city is still "ST OUEN" as read, so nobody has moved and `localite` gives the town.
  // `autre`, which no form knows, is carried over.
  expect(writeAddress({ ...form, number: '' }, former)).toMatchObject({
    voie: 'RUE X',
    bureauDistributeur: 'SAINT-OUEN',
    autre: 1,
  });
  expect(writeAddress({ ...form, city: 'LILLE' }, former)).toMatchObject({
    bureauDistributeur: 'LILLE',
    localite: 'LILLE',
  });
  expect(readAddress({})).toBeUndefined();
});

it('keeps a fund code that is no more than a scheme', () => {
  const scheme = { regime: '98', caisse: '', centrePaiement: '', clef: '' };
  // "98" cannot be split but equals the former code as text, so the very same object comes back.
  expect(writeFund('98', scheme)).toBe(scheme);
  expect(writeFund('01 751', scheme)).toMatchObject({ regime: '01', caisse: '751' });
  expect(writeFund('', scheme)).toBeUndefined();
});
