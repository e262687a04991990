/*
 * Tests the forms for partner and children from the record to what would be sent. The helper open
 * reads a small record into an enrolment and entries; the tests then change controls, call the ask
 * functions that decide which questions apply, and check validity and the result of readEntry. The
 * ask functions have to be called after a change, since the tests rely on them to update the
 * questions.
 */
import { keyOf } from '@app/core/reference/social-security-number';
import type {
  Attachment,
  MembershipBeneficiaryEntry,
} from '@app/records/enrolment/membership-record';
import { readEnrolment } from '@app/records/enrolment/read-enrolment';
import { familyAtLaw } from '../../documents/family-at-law';
import {
  beneficiaryEntries,
  checkUniqueRangLaser,
  enrolmentAsEntered,
  readEntry,
} from './beneficiary-entry';
import { changeAddress } from './beneficiary-fields';
import { askChild, changeAttachmentSecuChildren, dropForbiddenAttachment } from './child-fields';
import { askPartner } from './partner-fields';

/**
 * The regime is fixed at 01; the test that needs another one writes out its own object.
 */
const fund = (caisse: string) => ({ regime: '01', caisse, centrePaiement: '', clef: '' });
/**
 * The street line is one string here, and the form splits it: '1 RUE X' becomes number '1' and
 * street 'RUE X'.
 */
const home = { voie: '1 RUE X', codePostale: '59000', bureauDistributeur: 'LILLE', pays: 'FRANCE' };
const insured: MembershipBeneficiaryEntry = {
  type: 'A',
  nom: 'GIRARD',
  idSS: '1850359350118',
  clefSS: '42',
  css: fund('591'),
  codeCategorieSociale: 'AM',
  adresse: home,
};
/**
 * The name differs from the insured's in case alone, which the last test of names relies on. There
 * is no social security number, so that field starts empty.
 */
const partner: MembershipBeneficiaryEntry = {
  type: 'C',
  civilite: 'MME',
  prenom: 'SOPHIE',
  nom: 'Girard',
  dateNaissance: '1986-07-02',
  css: fund('751'),
  rattachement: 'N',
};
/**
 * The first of January has been reached on whatever day the tests run, so yearsAgo(12) is somebody
 * who is already 12 and not still 11.
 */
const yearsAgo = (years: number) => `${new Date().getFullYear() - years}-01-01`;
/**
 * The extra fields are spread last and so replace the defaults, such as type 'E02' for a second
 * child.
 */
const child = (age: number, more: Partial<MembershipBeneficiaryEntry> = {}) => ({
  type: 'E01' as const,
  civilite: 'M',
  prenom: 'THEO',
  nom: 'GIRARD',
  dateNaissance: yearsAgo(age),
  ...more,
});

/**
 * The insured is added in front of the family given. Forms are made for the ordinary case, with
 * neither the company's own rules nor people abroad.
 */
function open(...family: MembershipBeneficiaryEntry[]) {
  const misc = { partner: { isActive: '1', hasMutuelle: '0' } };
  const record = { beneficiaires: [insured, ...family], misc };
  const enrolment = readEnrolment({ record, employeeId: '', isBenefits: false });
  const entries = beneficiaryEntries(enrolment, false, false);
  const around = {
    insured: enrolment.user,
    hasPartner: !!entries.partner,
    isBenefits: false,
    isAbroad: false,
  };
  return { enrolment, ...entries, around };
}

it.each([true, false])(
  'asks for a French number and fund, unless people live abroad (%s)',
  (isAbroad) => {
    const { enrolment, ...opened } = open(partner, child(12));
    const around = { ...opened.around, isAbroad };
    // The forms that open made are set aside: the number's required rule is removed while the
    // entries are built, so they have to be built again with the flag under test.
    const entries = beneficiaryEntries(enrolment, false, isAbroad);
    askPartner(entries.partner!.form, around.insured, false, isAbroad);
    // Attached to M, a child at home is asked for a number and a fund, which makes it comparable
    // with the unattached partner.
    changeAttachmentSecuChildren(entries.children[0].form, 'M', around);
    askChild(entries.children[0].form, entries.children[0].person, around);
    for (const { form } of [entries.partner!, entries.children[0]]) {
      // Both numbers are empty, so they are valid just where none is required.
      expect(form.controls.socialSecurity.controls.number.valid).toBe(isAbroad);
      expect(form.controls.cam.enabled).toBe(!isAbroad);
    }
  },
);

/** The codes of the choices that are on. */
const on = (attachment: Attachment) =>
  Object.entries(attachment)
    .filter(([, isOn]) => isOn)
    .map(([code]) => code)
    .join('+');

describe('the partner', () => {
  it('who is attached to the insured is asked for nothing that the insured has said, until detached', () => {
    // The record has an email address and a fund of her own, to show that neither is sent while
    // she is attached.
    const { partner: entry, enrolment } = open({ ...partner, rattachement: 'O', email: 'a@b.fr' });
    const { form } = entry!;
    const { attachment, number } = form.controls.socialSecurity.controls;
    const ask = () => askPartner(form, enrolment.user, false);

    expect(ask()).toMatchObject({ number: false, fund: false, scheme: false, email: false });
    expect(form.valid).toBe(true);
    expect(readEntry(entry!).contact.email).toBe('');

    attachment.setValue(false);
    // Once detached she has to give a number and a fund. The scheme waits, because the fund is
    // still empty.
    expect(ask()).toMatchObject({ number: true, fund: true, scheme: false });
    expect(number.hasError('required')).toBe(true);
    expect(readEntry(entry!)).toMatchObject({ cam: { number: '' }, alsacemoselle: null });
  });

  it('keeps the scheme while the fund is corrected, and all that is her own when attached by mistake', () => {
    const own = { ...partner, codeCategorieSociale: 'AS', idSS: '2860759350118', clefSS: '10' };
    const { partner: entry, enrolment } = open(own);
    const { form } = entry!;
    // Does what one edit on the screen amounts to: patch the form, let the questions adapt, and
    // return what would be sent.
    const change = (value: Parameters<typeof form.patchValue>[0]) => {
      form.patchValue(value);
      askPartner(form, enrolment.user, false);
      return readEntry(entry!);
    };
    askPartner(form, enrolment.user, false);
    change({ alsacemoselle: 'true' });
    // Emptying the fund hides the question about the scheme. The answer 'true' must survive that
    // and return with the corrected fund on the next line.
    change({ cam: { number: '' } });
    expect(change({ cam: { number: '01 591' } }).alsacemoselle).toBe('true');
    // Attaching and detaching again must bring back her own answers. The number expected below is
    // the record's 13 digits followed by the key 10.
    change({ socialSecurity: { attachment: true } });
    change({ socialSecurity: { attachment: false } });
    expect(readEntry(entry!)).toMatchObject({
      alsacemoselle: 'true',
      socialSecurity: { number: '286075935011810' },
      cam: { number: '01 591' },
    });
  });

  it('has a number that agrees with the civility, also once that is corrected', () => {
    const { partner: entry, enrolment } = open(partner);
    const { civility, socialSecurity } = entry!.form.controls;
    // A French number starts with 1 for a man and 2 for a woman, so this one contradicts the
    // partner's civility MME.
    const number = '1860759350118';
    // The key always takes two digits: 7 would be written as 07. With a correct key, the civility
    // is the one thing left to object to.
    socialSecurity.controls.number.setValue(number + String(keyOf(number)).padStart(2, '0'));
    expect(socialSecurity.valid).toBe(false);
    civility.controls.type.setValue('M');
    // The number itself has not changed, so its rule has to be run again for the new civility to
    // count.
    askPartner(entry!.form, enrolment.user, false);
    expect(socialSecurity.valid).toBe(true);
  });

  it('has no maiden name as a man, whatever the record says', () => {
    const { partner: entry, enrolment } = open({ ...partner, nomMarital: 'DURAND' });
    // The man comes first on purpose: DURAND must be back for the woman afterwards, so the name is
    // hidden and not erased.
    for (const [type, expected] of [
      ['M', ''],
      ['MME', 'DURAND'],
    ]) {
      entry!.form.patchValue({ civility: { type } });
      askPartner(entry!.form, enrolment.user, false);
      // readEntry lays the form's civility over the record's, so an explicit empty string is
      // needed to keep DURAND from being sent.
      expect(readEntry(entry!).civility.maindenname).toBe(expected);
    }
  });

  it('lives with the insured until told otherwise', () => {
    const { partner: entry, enrolment } = open({ ...partner, adresse: home });
    const { controls } = entry!.form;
    // Nobody set this: the record gives her the same address as the insured, and the form
    // concludes it from that.
    expect(controls.sameAddress.value).toBe(true);
    controls.sameAddress.setValue(false);
    changeAddress(controls, enrolment.user);
    expect(controls.address.value).toMatchObject({ street: '', city: '', country: 'FRANCE' });
    controls.sameAddress.setValue(true);
    changeAddress(controls, enrolment.user);
    expect(controls.address.value).toMatchObject({ number: '1', street: 'RUE X', city: 'LILLE' });
  });
});

describe('a child', () => {
  // The columns are age, status, whether the child may be unattached, and the choice found. Status
  // 'E' does not allow it at 16 but does at 18, while 'A' already does at 16; where it is allowed
  // and the record names no attachment, NULL is chosen.
  it.each([
    [12, '', false, ''],
    [16, 'E', false, ''],
    [16, 'A', true, 'NULL'],
    [18, 'E', true, 'NULL'],
  ])('of %i with status "%s" may be unattached: %s', (age, statusEnfant, may, chosen) => {
    const { children, around } = open(child(age, { statusEnfant }));
    const [{ form, person }] = children;
    expect(askChild(form, person, around)).toMatchObject({ unattached: may, number: may });
    // The raw value is read so that controls which are disabled count too.
    expect(on(form.getRawValue().socialSecurity.attachment)).toBe(chosen);
  });

  it('keeps the status that the record has, where nobody is asked for it', () => {
    // At 12 the status is not asked for, so the 'L' of the record has to come through both ways of
    // reading the form.
    const { enrolment, children } = open(child(12, { statusEnfant: 'L' }));
    expect(readEntry(children[0]).civility.status).toBe('L');
    const { enfantList } = familyAtLaw(enrolmentAsEntered(enrolment, children));
    expect(enfantList[0].statut).toBe('L');
  });

  it('is left without a choice when a new status forbids the one there was', () => {
    // At 17 with status 'A' the child may be unattached, and the record supplies a number and a
    // fund to go with it.
    const { children } = open(child(17, { statusEnfant: 'A', idSS: '1', css: fund('591') }));
    const [{ form, person }] = children;
    form.controls.civility.controls.status.setValue('E');
    // Status 'E' does not allow NULL at this age. The choice goes, and the number and fund that
    // belonged to it go as well.
    dropForbiddenAttachment(form, person);
    expect(form.getRawValue()).toMatchObject({
      socialSecurity: { attachment: { NULL: false }, number: '' },
      cam: { number: '' },
    });
  });

  // A second press on A takes it back, but a second press on NULL leaves NULL on. A and C can be
  // on together, and 'A M C' ends as A+C without M.
  it.each([
    // What is pressed, with a partner or not: what is on, whether a number and a fund are asked for.
    ['A', true, 'A', false, false],
    ['C', true, 'C', false, false],
    ['A C', true, 'A+C', false, false],
    ['A M C', true, 'A+C', false, false],
    ['M', true, 'M', true, true],
    ['C', false, 'C', false, true],
    ['A A', true, '', false, false],
    ['A NULL NULL', true, 'NULL', true, true],
  ])('after %s (partner: %s) is attached to "%s"', (presses, hasPartner, chosen, ...rest) => {
    const { children, around } = open(...(hasPartner ? [partner] : []), child(12));
    const [{ form, person }] = children;
    // The presses are applied in order to the same form, since the effect of one depends on what
    // is already on.
    for (const code of presses.split(' ')) {
      changeAttachmentSecuChildren(form, code as keyof Attachment, around);
    }
    const asked = askChild(form, person, around);
    expect(on(form.getRawValue().socialSecurity.attachment)).toBe(chosen);
    expect([asked.number, asked.fund]).toEqual(rest);
    // The empty number is what makes the form invalid: the row with C and no partner asks for a
    // fund and is valid all the same.
    expect(form.valid).toBe(!asked.number);
  });

  it('has no scheme of its own from a parent', () => {
    // The record gives a scheme while the child is attached to A, so these values are not the
    // child's own answers.
    const css = { regime: '02', caisse: '591', centrePaiement: '', clef: '' };
    const { children, around } = open(
      child(17, { statusEnfant: 'A', rattachement: 'A', css, codeCategorieSociale: 'AS' }),
    );
    const [{ form, person }] = children;
    askChild(form, person, around);
    changeAttachmentSecuChildren(form, 'NULL', around);
    askChild(form, person, around);
    form.patchValue({ cam: { number: '01591' } });
    // With a fund typed in, the scheme is asked for, yet its answer is null: nothing is carried
    // over from the time of the attachment.
    expect(askChild(form, person, around).scheme).toBe(true);
    expect(form.value.alsacemoselle).toBeNull();
  });

  it('attached to another person is asked for the number again, and keeps its answers', () => {
    const attachment = { A: false, C: false, M: true, NULL: false };
    const { children, around } = open(child(12));
    const [{ form, person }] = children;
    // Patches the form and adapts the questions, returning which of them are asked.
    const change = (value: Parameters<typeof form.patchValue>[0]) => {
      form.patchValue(value);
      return askChild(form, person, around);
    };
    const insurance = { cam: { number: '01591' }, alsacemoselle: 'true' } as const;
    expect(change({ socialSecurity: { attachment } })).toMatchObject({ number: true, fund: true });
    // The fund goes in first by itself, because the question about the scheme depends on it; the
    // next change then answers both.
    change({ cam: insurance.cam });
    change(insurance);
    // A change that has nothing to do with insurance must leave those answers alone.
    change({ sameAddress: false });
    expect(readEntry(children[0])).toMatchObject(insurance);

    // A wrong tap on "me", taken back.
    for (const code of ['A', 'A'] as const) {
      // The first press hides the number and the fund, the second takes the choice back, and the
      // earlier answers must still be there.
      changeAttachmentSecuChildren(form, code, around);
      askChild(form, person, around);
    }
    expect(readEntry(children[0])).toMatchObject(insurance);
  });

  it('of age gives no address or phone number that the insured’s attachment hides', () => {
    const contact = { email: 'a@b.fr', telephonePortable: '+33612345678' };
    const { children, around } = open(child(20, { ...contact, rattachement: 'A' }));
    askChild(children[0].form, children[0].person, around);
    // The record's contact lies underneath in readEntry, so the form has to give empty strings for
    // what is hidden; leaving the keys out would send the old values.
    expect(readEntry(children[0]).contact).toMatchObject({ email: '', mobile: '' });
  });

  it('born the same day as another needs a rank of its own', () => {
    // Two children of 5 share a birthday and need a rank; the third, aged 7, has a control that is
    // disabled.
    const { children } = open(child(5), child(5, { type: 'E02' }), child(7, { type: 'E03' }));
    const [one, two, three] = children.map(({ form }) => form.controls.civility.controls.rangLaser);
    // Without a rank the first two are invalid from the start.
    expect([one.valid, two.valid, three.disabled]).toEqual([false, false, true]);
    one.setValue('1');
    two.setValue('1');
    // Setting a control runs its own rule and not that of its twin. The first child was checked
    // before the second had rank 1, so both have to be checked again.
    checkUniqueRangLaser(children);
    expect([one.valid, two.valid]).toEqual([false, false]);
    two.setValue('2');
    checkUniqueRangLaser(children);
    expect([one.valid, two.valid]).toEqual([true, true]);
    // Zero, a number of two digits and a letter are refused whatever rank the twin has.
    for (const refused of ['0', '10', 'a']) {
      two.setValue(refused);
      expect(two.valid).toBe(false);
    }
  });
});

// Case makes no difference to the comparison with GIRARD, and an empty name counts as the same
// name.
it.each([
  ['Girard', true],
  ['', true],
  ['MOREL', false],
])('a partner called "%s" bears the insured’s name: %s', (nom, memeNom) => {
  const { enrolment, partner: entry, children } = open({ ...partner, nom }, child(9));
  // The family is rebuilt from the forms, partner first, so the result depends on what they hold
  // and not on the saved record.
  expect(familyAtLaw(enrolmentAsEntered(enrolment, [entry!, ...children]))).toMatchObject({
    memeNom,
    enfantList: [{ dateDeNaissance: yearsAgo(9), statut: '' }],
  });
});
