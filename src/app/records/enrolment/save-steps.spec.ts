/*
 * Checks the bodies that the steps of an enrolment send, from the plan to the bank account, and
 * how the step number moves on. The steps share one record and a few form fragments, which the
 * tests copy and vary but don't change. Most checks use partial matching, so they name just the
 * fields that the case is about.
 */
import type { MembershipRecord } from './membership-record';
import { endStep } from './membership-steps';
import { type BankForm, saveBank } from './save-bank';
import { type BeneficiaryForm, saveBeneficiaries, saveBeneficiary } from './save-beneficiary';
import { type IdentityForm, saveIdentity } from './save-identity';
import { type FamilyPersonEntry, savePlan } from './save-plan';

/**
 * A member in the ordinary edition. Tests about HR spread this and switch `isHr` on.
 */
const member = { isHr: false, isBenefits: false };
/**
 * Number and street are apart here, but are sent as one line, "1 RUE X".
 */
const address = {
  number: '1',
  street: 'RUE X',
  street2: '',
  label: '',
  city: 'LILLE',
  zipcode: '59000',
  country: 'FRANCE',
};
/**
 * The mobile has a country code and the national notation, which are sent together as
 * +33612345678. The other number is empty, to show that it stays empty.
 */
const contact = {
  email: 'a@b.fr',
  mobileCountry: '33',
  mobile: '06 12 34 56 78',
  phoneCountry: '',
  phone: '',
  alertSms: true,
};
/**
 * The first name differs from NICOLAS in the record, so a test can tell typed values from known
 * ones.
 */
const civility = {
  type: 'M',
  firstname: 'LUC',
  lastname: 'GIRARD',
  maindenname: '',
  birthdate: '1985-03-12',
};

/**
 * E01 has a note about the attachment and E02 one about the phone, so it shows when a note moves
 * to the wrong child. The price makes the contract one with a levy. The insured has no
 * `teletransmission`, which counts as 'O' for the children.
 */
const record: MembershipRecord = {
  beneficiaires: [
    {
      type: 'A',
      prenom: 'NICOLAS',
      adresse: { localite: 'LILLE', bureauDistributeur: 'LILLE' },
      emailPro: 'nicolas@firme.fr',
    },
    {
      type: 'E01',
      prenom: 'MANON',
      nom: 'GIRARD',
      dateNaissance: '2004-01-01',
      statusEnfant: 'E',
      adresse: { localite: 'PARIS' },
    },
    {
      type: 'E02',
      prenom: 'THEO',
      nom: 'GIRARD',
      dateNaissance: '2012-01-01',
      statusEnfant: 'L',
    },
  ],
  misc: {
    state: 3,
    product: { price: 4250, frequence: 'M' },
    beneficiaryAttachment: { E01: { attachment: { A: true } } },
    beneficiaryPhoneCodeList: { E02: { mobile: '32', phone: '' } },
  },
};

describe('the plan step', () => {
  // The answers about the partner are the same in each call, even where the list has no partner.
  const save = (people: FamilyPersonEntry[]) =>
    savePlan(
      record,
      { partnerIsActive: '1', partnerHasMutuelle: '0', reasonId: 41 },
      { idProduit: '320', price: 6180, frequence: 'M' },
      people,
    );

  // MANON is found by name first. THEODORE matches no name and takes THEO's entry by the birth
  // date, and the last child finds nothing left, so it starts empty as E03.
  it('keeps what is known of the children when their order changes', () => {
    const { beneficiaires, misc } = save([
      { type: 'C', firstname: '', lastname: '', birthdate: '1986-01-01' },
      // The first one was renamed meanwhile, or is typed anew.
      ...['THEODORE', 'MANON', ''].map((firstname) => ({
        type: 'E' as const,
        firstname,
        lastname: firstname && 'GIRARD',
        birthdate: '2012-01-01',
      })),
    ]);
    // The plan step sends the known first name, not the typed one, hence THEO. His status stays
    // because his birth date is unchanged, while MANON's goes from 2004 to 2012 and her status is
    // dropped.
    expect(beneficiaires).toMatchObject([
      { type: 'C', dateNaissance: '1986-01-01' },
      { type: 'E01', prenom: 'THEO', statusEnfant: 'L' },
      // She was too old by a slip, and nothing else made her a student.
      { type: 'E02', prenom: 'MANON', statusEnfant: undefined },
      { type: 'E03', dateNaissance: '2012-01-01' },
    ]);
    // The notes have swapped numbers along with the children: the attachment of E01 is now at E02,
    // and the phone code of E02 at E01. The state falls from 3 to 1.
    expect(misc).toMatchObject({
      state: 1,
      reasonId: 41,
      partner: { isActive: '1', hasMutuelle: '0' },
      beneficiaryAttachment: { E02: { attachment: { A: true } } },
      beneficiaryPhoneCodeList: { E01: { mobile: '32' } },
    });
  });

  it('drops a family that is no longer there', () => {
    // The form still says '1' and '0' for the partner, but with nobody in the list both answers
    // are sent empty.
    const { beneficiaires, misc } = save([]);
    expect(beneficiaires).toEqual([]);
    expect(misc).toMatchObject({
      partner: { isActive: '', hasMutuelle: '' },
      beneficiaryAttachment: {},
    });
  });
});

describe('the identity step', () => {
  // The main address is in PARIS while the record says LILLE, so the expected city can only come
  // from the form. The second address matters in the expatriate edition alone.
  const form: IdentityForm = {
    civility: { ...civility, situation: 'T' },
    salarie: { libellePole: 'A', matricule: '1' },
    address: { ...address, city: 'PARIS' },
    vip: { address },
    contact: { ...contact, profesionnalEmail: 'pro@b.fr' },
    cam: { number: '01 751', teletransmission: true },
    alsacemoselle: 'true',
  };

  it('sends the insured as typed', () => {
    // HR sends here, which is why `emailPro` changes. The last check repeats the call as a member
    // and expects the known one.
    const { beneficiaire, misc, salarie } = saveIdentity(record, form, { ...member, isHr: true });
    // "01 751" is split at the space into `regime` and `caisse`, and the scheme 'true' is sent as
    // 'AM'. The locality follows the new city instead of keeping LILLE.
    expect(beneficiaire).toMatchObject({
      prenom: 'LUC',
      dateNaissance: '1985-03-12',
      adresse: { voie: '1 RUE X', bureauDistributeur: 'PARIS', localite: 'PARIS' },
      telephonePortable: '+33612345678',
      telephone: '',
      emailPro: 'a@b.fr',
      css: { regime: '01', caisse: '751' },
      teletransmission: 'O',
      codeCategorieSociale: 'AM',
    });
    // The record was at step 3, and ending step 2 takes it back to 2.
    expect(misc).toMatchObject({ state: 2, beneficiaryPhoneCodeList: { A: { mobile: '33' } } });
    expect(salarie.validationInstantanee).toBe('N');
    // What members type is their own address.
    expect(saveIdentity(record, form, member).beneficiaire.emailPro).toBe('nicolas@firme.fr');
  });

  it('takes the local scheme away with the general one', () => {
    // The form still says 'true' for the scheme. Only the fund differs from the test before, and
    // that alone turns 'AM' into 'AS'.
    const cam = { number: '75 123', teletransmission: true };
    const { beneficiaire } = saveIdentity(record, { ...form, cam }, member);
    expect(beneficiaire.codeCategorieSociale).toBe('AS');
  });

  it('empties what was emptied, and what goes with it', () => {
    const css = { regime: '01', caisse: '751', centrePaiement: '', clef: '' };
    const vip = { adresInetCoffre: 'pro@b.fr', adresse: { bureauDistributeur: 'YORK' } };
    // Everything that the form will empty is filled here, so a value left over from the record
    // would show.
    const known = {
      type: 'A' as const,
      nomMarital: 'DURAND',
      css,
      codeCategorieSociale: 'AM',
      vip,
    };
    // An empty city is enough for the address to count as emptied, though the street is still
    // there.
    const empty = { ...address, city: '' };
    const emptied = {
      ...form,
      contact: { ...contact, profesionnalEmail: '' },
      vip: { address: empty },
      cam: { number: '', teletransmission: false },
    };
    // The same input goes through both editions, so the differences below come from `isBenefits`
    // alone.
    const save = (isBenefits: boolean) =>
      saveIdentity({ ...record, beneficiaires: [known] }, emptied, { isHr: false, isBenefits })
        .beneficiaire;
    // Only the expatriate edition asks for what belongs to it.
    expect(save(false)).toMatchObject({
      nomMarital: '',
      css: undefined,
      codeCategorieSociale: 'AS',
      vip,
    });
    // The known second address is what makes the blank one be sent; without it, `vip` would get no
    // address.
    expect(save(true).vip).toMatchObject({
      adresInetCoffre: '',
      adresse: { bureauDistributeur: '' },
    });
  });

  it.each([
    ['AM', 'AM'],
    [undefined, 'AS'],
  ])('of an exemption keeps the motive, and the scheme %s', (codeCategorieSociale, expected) => {
    // With neither fund nor scheme in the form, a known 'AM' is kept, and an entry without a
    // scheme gets 'AS'.
    const motif = { codeMotif: 'CMC', libelle: 'Couvert' };
    const { misc, beneficiaire } = saveIdentity(
      { ...record, beneficiaires: [{ type: 'A', codeCategorieSociale }] },
      { ...form, cam: undefined, alsacemoselle: undefined, dispense: { motif } },
      member,
    );
    // The exact comparison shows that nothing but the motive is noted, as the record had no
    // exemption before.
    expect(misc.dispense).toEqual({ motif });
    expect(beneficiaire.codeCategorieSociale).toBe(expected);
  });
});

describe('the beneficiaries step', () => {
  // The number has 15 digits without its spaces, 13 and a key of 2. An address is given although
  // `sameAddress` is set, to show that it is ignored.
  const form: BeneficiaryForm = {
    civility,
    sameAddress: true,
    address,
    contact,
    socialSecurity: { number: '2 07 06 59 350 118 42', attachment: false },
    cam: { number: '' },
    alsacemoselle: null,
  };
  // The partner's 'N' differs from the 'O' that the insured counts as, so the expected value tells
  // whom a child's teletransmission was taken from.
  const withPartner: MembershipRecord = {
    ...record,
    beneficiaires: [{ type: 'C', teletransmission: 'N', css: undefined }, ...record.beneficiaires],
  };

  // The rows give the person, the attachment, further answers and the fields expected. The number
  // is kept for those on their own and dropped for the attached. A and C together follow the
  // insured, hence 'O' despite the partner's 'N'.
  it.each([
    [
      'C',
      false,
      { hasMutuelle: false },
      { rattachement: 'N', teletransmission: 'O', clefSS: '42' },
    ],
    [
      'C',
      true,
      { hasMutuelle: true },
      { rattachement: 'O', teletransmission: 'N', idSS: undefined },
    ],
    ['E01', { NULL: true }, {}, { rattachement: '', teletransmission: 'O', idSS: '2070659350118' }],
    ['E01', { C: true }, {}, { rattachement: 'C', teletransmission: 'N', idSS: undefined }],
    [
      'E01',
      { A: true, C: true },
      { rangLaser: '2' },
      { rattachement: 'M', teletransmission: 'O', rangLaser: 2 },
    ],
    ['E01', { M: true }, {}, { rattachement: '', teletransmission: 'O' }],
  ] as const)('attaches %s with %j', (type, attachment, answers, expected) => {
    const body = saveBeneficiary(
      withPartner,
      {
        ...form,
        civility: { ...civility, ...answers },
        socialSecurity: { ...form.socialSecurity, attachment },
      },
      type,
      member,
    );
    const common = { emailPro: 'a@b.fr', notificationEnvoiSMS: 'O' };
    expect(body.beneficiaire).toMatchObject({ ...expected, ...common });
    // The child had an address in PARIS; living with the insured replaces it by an empty object.
    expect(body.beneficiaire.adresse).toEqual({});
    // The choice is noted in a different place for the partner than for a child, so each is
    // checked where it belongs.
    if (type === 'C') expect(body.misc.partner?.hasMutuelle).toBe(answers.hasMutuelle ? '1' : '0');
    else expect(body.misc.beneficiaryAttachment?.[type]).toEqual({ attachment });
  });

  it.each([
    ['MANON GIRARD', 'MANON LEROY'],
    ['PAUL GIRARD', 'PAUL GIRARD'],
  ])(
    'with MANON GIRARD corrected to MANON LEROY, makes the account of %s out to %s',
    (titulaire, expected) => {
      const banque = { iban: 'FR76', titulaire };
      const child = { type: 'E01' as const, prenom: 'MANON', nom: 'GIRARD', banque };
      const corrected = { ...civility, firstname: 'MANON', lastname: 'LEROY' };
      // No attachment is chosen and the record has no `misc`, so this also runs through the
      // defaults for both.
      const answers = {
        ...form,
        civility: corrected,
        socialSecurity: { number: '', attachment: {} },
      };
      // The record still holds MANON GIRARD at this point, and that name is what the account's
      // holder is compared with.
      const body = saveBeneficiary({ beneficiaires: [child] }, answers, 'E01', member);
      expect(body.beneficiaire.banque).toEqual({ iban: 'FR76', titulaire: expected });
    },
  );

  it('keeps children in the fund of their parent, whoever is corrected last', () => {
    // The two funds differ in `caisse` alone, which is enough to tell the former from the
    // corrected one.
    const fund = (caisse: string) => ({ regime: '01', caisse, centrePaiement: '', clef: '' });
    const [former, corrected] = [fund('751'), fund('591')];
    const child = { css: former, codeCategorieSociale: 'AS', teletransmission: 'N' } as const;
    // Both children still have the former fund, one attached to the insured and one to the
    // partner. The state is past the step, so that its reopening can be seen.
    const family: MembershipRecord = {
      beneficiaires: [
        { type: 'A', css: corrected, codeCategorieSociale: 'AM' },
        { type: 'C', css: corrected, codeCategorieSociale: 'AS', teletransmission: 'O' },
        { type: 'E01', rattachement: 'A', ...child },
        { type: 'E02', rattachement: 'C', ...child },
      ],
      misc: { state: 4 },
    };
    const socialSecurity = { number: '', attachment: { A: true } };
    // Confirming E01 alone takes the insured's fund at once and brings the state from 4 to 2.
    const confirmed = saveBeneficiary(family, { ...form, socialSecurity }, 'E01', member);
    // Until the step is ended, the other one is still in the former fund.
    expect(confirmed.misc.state).toBe(2);
    expect(confirmed.beneficiaire).toMatchObject({ css: corrected, codeCategorieSociale: 'AM' });

    // The insured is not part of this list, so the partner comes first and the children after.
    const [partner, first, second] = saveBeneficiaries(family, member).beneficiaires;
    // Fund and scheme follow the insured, but teletransmission stays at the child's own 'N'.
    expect(first).toMatchObject({
      css: corrected,
      codeCategorieSociale: 'AM',
      teletransmission: 'N',
    });
    // A child of the partner takes all three, so 'N' becomes 'O' here.
    expect(second).toMatchObject({ css: partner.css, teletransmission: 'O' });
  });
});

// The columns are the state before, the step that is ended and the state after. Ending a step sets
// the state to it even from a later one, unless the step before it isn't done: from 1, ending step
// 3 leaves 1.
it.each([
  [1, 2, 2],
  [4, 2, 2],
  [2, 3, 3],
  [4, 3, 3],
  [3, 4, 4],
  // Another tab has changed something before it meanwhile.
  [1, 3, 1],
  [2, 4, 2],
] as const)('after step %i, ending step %i makes it step %i', (state, step, expected) => {
  expect(endStep(step, { state })).toBe(expected);
});

describe('the bank step', () => {
  const account = (bankNumber: string, accountFullname = '') => ({ bankNumber, accountFullname });
  // Each account has its own number, so the result shows which one was used. E02 has a number but
  // not the flag, and the refund account has no name, so its holder must be looked up.
  const form: BankForm = {
    refund: {
      ...account('fr76 1234'),
      accountType: 'INSURED',
      beneficiaryList: {
        E01: { ...account('FR02', 'MANON'), hasSpecificContact: true },
        E02: { ...account('FR03', 'THEO'), hasSpecificContact: false },
      },
    },
    levy: { ...account('FR99', 'LEA'), accountType: 'OTHER' },
    sameBankContact: false,
  };
  // There is a name for INSURED only. The types OTHER and MIXTE have to use the name typed in the
  // form.
  const holders = { INSURED: { fullname: 'NICOLAS GIRARD' } };
  // Returns just the levy block, with the same names for both kinds of account.
  const levy = (record: MembershipRecord, sameBankContact: boolean, account = member) =>
    saveBank(record, { ...form, sameBankContact }, holders, holders, account)
      .infosBancairesCotisation;

  it('sends an account for who has one', () => {
    // The IBAN loses its space and gets capitals, the insured's name comes from the holders, and
    // E02 gets a blank account in spite of the number typed.
    const { infosBancaires, misc } = saveBank(record, form, holders, holders, member);
    expect(infosBancaires).toMatchObject([
      { type: 'A', iban: 'FR761234', titulaire: 'NICOLAS GIRARD' },
      { type: 'E01', iban: 'FR02', titulaire: 'MANON' },
      { type: 'E02', iban: '', titulaire: '' },
    ]);
    expect(misc.bank).toEqual({ refundAccount: 'INSURED', levyAccount: 'OTHER' });
    // A joint account is made out to the typed name, although the holders know the insured.
    const refund = { ...form.refund, accountType: 'MIXTE', accountFullname: 'NICOLAS ET LEA' };
    const joint = saveBank(record, { ...form, refund }, holders, holders, member);
    expect(joint.infosBancaires[0].titulaire).toBe('NICOLAS ET LEA');
  });

  it('takes the levy from the account that was chosen, and none for a free contract or from HR', () => {
    // An empty `misc` has no product and so no price, which is what makes this contract free.
    const free = { ...record, misc: {} };
    expect(levy(record, false)).toMatchObject({
      cpteTypCodCotis: 'B',
      ibanPrelevement: 'FR99',
      titulairePrelevement: 'LEA',
    });
    // With one account for both, the levy form is ignored and the refund account is used,
    // including the name looked up for it.
    expect(levy(record, true)).toMatchObject({
      ibanPrelevement: 'FR761234',
      titulairePrelevement: 'NICOLAS GIRARD',
    });
    // The code 'B' stays without a levy, as it depends on the sender alone; for HR, below, it is
    // empty too.
    expect(levy(free, true)).toMatchObject({ cpteTypCodCotis: 'B', ibanPrelevement: '' });
    expect(levy(record, true, { ...member, isHr: true })).toMatchObject({
      cpteTypCodCotis: '',
      ibanPrelevement: '',
    });
  });
});
