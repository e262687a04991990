/*
 * Checks how saved accounts become the bank form and how the form becomes what is sent. Each test
 * opens a family through the real `readEnrolment`, `bankHolders` and `bankFields`, then looks at
 * the form's values or edits them and reads them back with `readBank`.
 */
import type { Country } from '@app/core/address/country';
import type { MembershipRecord } from '@app/records/enrolment/membership-record';
import { readEnrolment } from '@app/records/enrolment/read-enrolment';
import { bankFields, readBank } from './bank-fields';
import { bankHolders } from './bank-holders';

const person = { nom: 'GIRARD', civilite: 'MME' };
/**
 * The BIC is made from the number, so that a test can tell which account it came with.
 */
const account = (iban: string) => ({ iban, titulaire: 'N GIRARD', codeBic: `BIC${iban}` });
const insured = { ...person, type: 'A', prenom: 'NICOLAS', banque: account('1') } as const;
/**
 * Shares number 1 with the insured, while the child has number 2: one account in common and one
 * apart.
 */
const partner = { ...person, type: 'C', prenom: 'SOPHIE', banque: account('1') } as const;
const child = { ...person, type: 'E01', prenom: 'MANON', banque: account('2') } as const;

/**
 * `record` replaces whole entries, so a test that passes `beneficiaires` gives the entire family.
 * `read` is a function because it has to see the edits made after opening.
 */
function open(record: Partial<MembershipRecord> = {}, isBenefits = false) {
  const enrolment = readEnrolment({
    record: { beneficiaires: [insured, partner, child], ...record },
    employeeId: '',
    isBenefits,
  });
  const holders = bankHolders(enrolment, false);
  const form = bankFields(enrolment, holders);
  const countries = [{ code: 'BEL', codeIban: 'BE' }] as Country[];
  return { holders, form, read: () => readBank(form, enrolment.user, isBenefits, countries) };
}

it('offers who may hold an account, and leaves that of somebody who has left in their name', () => {
  // The levy is saved under INSURED but expected under PARTNER: both accounts have number 1, and
  // one account takes the holder of the refund.
  const misc = { bank: { refundAccount: 'PARTNER', levyAccount: 'INSURED' } };
  const couple = open({ misc });
  expect(couple.holders.map(({ value, fullname }) => `${value} ${fullname}`.trim())).toEqual([
    'PARTNER SOPHIE GIRARD',
    'MIXTE',
    'INSURED NICOLAS GIRARD',
    'OTHER',
  ]);
  expect(couple.form.value).toMatchObject({
    refund: { accountType: 'PARTNER' },
    levy: { accountType: 'PARTNER', bankNumber: '1' },
  });

  // Without a partner, PARTNER is no longer among the holders, so the type becomes OTHER and the
  // name on the account is kept.
  const single = open({ misc, beneficiaires: [insured] });
  expect(single.holders.map(({ value }) => value)).toEqual(['INSURED', 'OTHER']);
  expect(single.form.value).toMatchObject({
    refund: { accountType: 'OTHER', accountFullname: 'N GIRARD', bankNumber: '1' },
    levy: { accountType: 'OTHER', accountFullname: 'N GIRARD' },
  });

  // Number 9 differs from the refund's 1, so the levy keeps its own holder type.
  const cotisation = { ibanPrelevement: '9', titulairePrelevement: 'NICOLAS GIRARD' };
  const apart = open({ misc, beneficiaires: [{ ...insured, cotisation }] });
  expect(apart.form.value.levy).toMatchObject({ accountType: 'INSURED', bankNumber: '9' });
});

// Number and holder must both match. With a blank contribution account the refund account stands
// in, which counts as the same, unless that has no number either.
it.each([
  ['1', 'N GIRARD', true],
  ['1', 'S GIRARD', false],
  ['9', 'N GIRARD', false],
  // HR has given the account for refunds alone, or none.
  ['', '', true],
  ['', '', false, {}],
])(
  'takes the contribution from the refund account: %s of %s, %s',
  (iban, holder, isSame, banque?) => {
    const cotisation = { ibanPrelevement: iban, titulairePrelevement: holder };
    const { form } = open({
      beneficiaires: [{ ...insured, ...(banque && { banque }), cotisation }],
    });
    expect(form.value.sameBankContact).toBe(isSame);
  },
);

it('finds the accounts that differ from the insured’s', () => {
  // The partner's number equals the insured's, so the fields stay blank although an account was
  // saved.
  expect(open().form.value.refund?.beneficiaryList).toMatchObject({
    C: { hasSpecificContact: false, bankNumber: '', accountFullname: '' },
    E01: { hasSpecificContact: true, bankNumber: '2', accountFullname: 'N GIRARD' },
  });
});

it('sends a BIC with the number that it came with alone', () => {
  const { form, read } = open();
  const { refund, levy } = form.controls;
  expect(read()).toMatchObject({ refund: { bic: 'BIC1' }, levy: { bic: 'BIC1' } });
  // Number 3 is no longer the saved 1, so BIC1 would belong to another account and null is sent.
  refund.controls.bankNumber.setValue('3');
  levy.controls.bankNumber.setValue('4');
  expect(read()).toMatchObject({ refund: { bic: null }, levy: { bic: null } });
});

// The list of countries holds BEL alone, with the IBAN code BE; ZZZ is not found and falls back to
// AUTRE.
it.each([
  ['BEL', 'BE'],
  ['ZZZ', 'AUTRE'],
])('names the country %s of an expatriate’s account as IBANs do', (country, codeIbanCountry) => {
  const { form, read } = open({}, true);
  form.controls.refund.patchValue({ country, bic: 'NEW', bankNumber: '3' });
  const { refund } = read();
  expect(refund).toMatchObject({ bic: 'NEW', codeIbanCountry });
  // The child's account takes the code from the country of the refund account, too.
  expect(refund.beneficiaryList?.['E01'].codeIbanCountry).toBe(codeIbanCountry);
});
