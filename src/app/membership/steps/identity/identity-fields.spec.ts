/*
 * Checks how the identity form is filled from an enrolment record, which parts it asks for and
 * what is read back from it. Each test opens a form through the same path: readEnrolment,
 * identityFields, then askIdentity. The cases french and expatriate stand for the two sets of
 * conditions that decide about the fund and the second address. After a change made from code, a
 * test calls askIdentity itself when the questions have to be worked out again.
 */
import type {
  MembershipBeneficiaryEntry,
  MembershipRecord,
} from '@app/records/enrolment/membership-record';
import { readEnrolment } from '@app/records/enrolment/read-enrolment';
import { saveIdentity } from '@app/records/enrolment/save-identity';
import { type IdentityCase, askIdentity, identityFields, readIdentity } from './identity-fields';

/**
 * The number fits the rest of the entry: 1 for a man, 82 and 09 for the year and month of birth.
 * The tests on agreement change one of these at a time.
 */
const insured: MembershipBeneficiaryEntry = {
  type: 'A',
  civilite: 'M',
  prenom: 'JULIEN',
  nom: 'MARTIN',
  dateNaissance: '1982-09-08',
  idSS: '1820933063057',
  clefSS: '49',
  email: 'julien@exemple.fr',
  telephonePortable: '+33612345678',
  adresse: { voie: '1 RUE X', codePostale: '59000', bureauDistributeur: 'LILLE', pays: 'FRANCE' },
  css: { regime: '01', caisse: '591', centrePaiement: '', clef: '' },
  codeCategorieSociale: 'AM',
};
const french: IdentityCase = { isBenefits: false, hasFund: true, hasDefaultFund: false };
const expatriate: IdentityCase = { isBenefits: true, hasFund: false, hasDefaultFund: false };

/**
 * The record is spread last, so a list of beneficiaires given there replaces the one built from
 * differences.
 */
function open(
  differences: Partial<MembershipBeneficiaryEntry> = {},
  record: Partial<MembershipRecord> = {},
  given = french,
) {
  const { user } = readEnrolment({
    record: { beneficiaires: [{ ...insured, ...differences }], ...record },
    employeeId: '',
    isBenefits: false,
  });
  const form = identityFields(user, given);
  // Enables and disables the controls for the given case; without it the status checks would see a
  // form that nobody has asked anything of.
  askIdentity(form, given);
  return form;
}

// A partner turns 'T' or an empty situation into 'M' but leaves 'P' alone; without a partner 'M'
// falls back to 'T'.
it.each([
  ['T', true, 'M'],
  ['', true, 'M'],
  ['P', true, 'P'],
  ['M', false, 'T'],
])('the situation "%s" (partner: %s) becomes "%s"', (situation, hasPartner, expected) => {
  const partner: MembershipBeneficiaryEntry[] = hasPartner ? [{ type: 'C' }] : [];
  const form = open({}, { beneficiaires: [insured, ...partner], salarie: { situation } });
  expect(readIdentity(form).civility.situation).toBe(expected);
});

// The rows break one thing each: the month 08 against 09 in the number, a date that is not
// complete, and a civility that does not fit the leading 1.
it.each([
  [insured.idSS, 'M', '1982-09-08', true],
  [insured.idSS, 'M', '1982-08-08', false],
  [insured.idSS, 'M', '08/09', false],
  [insured.idSS, 'MME', '1982-09-08', false],
  // Some people abroad have none.
  ['', 'MME', '1982-08-08', true],
])('the number "%s" of %s, born %s: %s', (idSS, type, birthdate, agrees) => {
  const { civility } = open({ idSS }).controls;
  // Type and birth date are patched one after the other, so the group has to be validated again
  // after each of them.
  civility.patchValue({ type });
  civility.patchValue({ birthdate });
  expect(civility.valid).toBe(agrees);
});

it('asks for the local scheme in the general one alone, and once for all its codes', () => {
  const form = open();
  expect(askIdentity(form, french).scheme).toBe(true);
  // The answer 'false' is given while the code is outside the general scheme. It has to survive
  // the change to '01 751', another code than the one the record came with.
  form.patchValue({ alsacemoselle: 'false', cam: { number: '75 123' } });
  expect(askIdentity(form, french).scheme).toBe(false);
  form.patchValue({ cam: { number: '01 751' } });
  askIdentity(form, french);
  expect(readIdentity(form).alsacemoselle).toBe('false');
});

// Regime 98 with caisse 123 comes out as 01123: the first two digits are replaced and the caisse
// stays.
it('puts a code of the general scheme in place of a stand-in, without teletransmission', () => {
  const css = { regime: '98', caisse: '123', centrePaiement: '', clef: '' };
  const form = open({ css }, {}, { ...french, hasDefaultFund: true });
  expect(readIdentity(form).cam).toMatchObject({ number: '01123', teletransmission: false });
});

describe('the second address', () => {
  const vip = { adresse: { voie: 'MAIN ST.', bureauDistributeur: 'YORK', pays: 'GRDE BRETAGNE' } };

  it('holds nobody up where it is not asked, and stays as it was', () => {
    // In the french case the group is disabled, which takes it out of validation, yet saving must
    // still give back the address exactly as it was recorded.
    const form = open({ vip });
    expect(form.controls.vip.status).toBe('DISABLED');
    const record = { beneficiaires: [{ ...insured, vip }] };
    const account = { isHr: false, isBenefits: false };
    expect(saveIdentity(record, readIdentity(form), account).beneficiaire.vip).toEqual(vip);
  });

  it('has to be right where it is asked, until it is taken back', () => {
    const form = open({ vip }, {}, expatriate);
    expect(form.controls.vip.status).toBe('INVALID');
    // Clearing the checkbox does not disable the group by itself here; the next askIdentity does,
    // and the city is then read back empty.
    form.controls.hasSecondAddress.setValue(false);
    askIdentity(form, expatriate);
    expect(form.controls.vip.status).toBe('DISABLED');
    expect(readIdentity(form).vip?.address.city).toBe('');
  });
});

it.each([
  [french, '33'],
  [expatriate, ''],
])('offers the French dialling code to those who live there (%o)', (given, code) => {
  // A form's value leaves out disabled controls, so this also shows that the contact group is
  // enabled. The mobile code is 33 in both cases; only the other phone's code depends on the case.
  expect(open({}, {}, given).value.contact).toMatchObject({
    mobileCountry: '33',
    phoneCountry: code,
  });
});
