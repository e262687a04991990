/*
 * Checks how a stored record becomes the user and the beneficiaries that the screens show. Each
 * test changes a few fields of a small record, passes it through `readEnrolment` and looks at what
 * was derived: order, ranks, shared numbers, attachments, prices and accounts.
 */
import type { MembershipBeneficiaryEntry, MembershipRecord } from './membership-record';
import type { MembershipChild, MembershipPartner } from './membership-user';
import { readEnrolment } from './read-enrolment';

const insured: MembershipBeneficiaryEntry = {
  type: 'A',
  prenom: 'NICOLAS',
  nom: 'GIRARD',
  dateNaissance: '1985-03-12',
  idSS: '1850359350118',
  clefSS: '42',
  css: { regime: '01', caisse: '751', centrePaiement: '', clef: '' },
};

/**
 * A test that passes `beneficiaires` replaces the default list, so it has to name the insured
 * again.
 */
function read(record: Partial<MembershipRecord>, isBenefits = false) {
  const { user, beneficiaryList } = readEnrolment({
    record: { beneficiaires: [insured], ...record },
    employeeId: '1850359350118',
    isBenefits,
  });
  return { user, people: beneficiaryList };
}

describe('an enrolment record', () => {
  it('lists the partner first, and asks twins alone for a rank', () => {
    const child = (type: 'E01' | 'E02' | 'E03', dateNaissance: string, rangLaser?: number) => ({
      type,
      dateNaissance,
      rangLaser,
    });
    const { user, people } = read({
      beneficiaires: [
        insured,
        child('E01', '2012-05-01'),
        child('E02', '2012-05-01', 2),
        child('E03', '2015-01-01', 1),
        { type: 'C' },
      ],
    });
    expect(people.map(({ type }) => type)).toEqual(['C', 'E01', 'E02', 'E03']);
    const ranks = people
      .slice(1)
      .map(({ civility }) => (civility as MembershipChild['civility']).rangLaser);
    // E01 and E02 share a birth date: the one without a rank gets 0, the other keeps 2. E03 has a
    // rank in the record but no twin, so it reads as null.
    expect(ranks).toEqual([0, 2, null]);
    expect(user.hasPartner).toBe(true);
  });

  // "O" and "A" both show the insured's number, 1850359350118 with key 42, and the insured's fund.
  // With "N" the partner's own number stays, and there is no fund since the entry has none.
  it.each([
    ['O', true, '185035935011842', '01751'],
    ['A', true, '185035935011842', '01751'],
    ['N', false, '286', ''],
  ])(
    'gives a partner attached with "%s" the right number',
    (rattachement, attachment, number, fund) => {
      const { people } = read({
        beneficiaires: [insured, { type: 'C', rattachement, idSS: '286' }],
        misc: { partner: { isActive: '1', hasMutuelle: '' } },
      });
      const [partner] = people as MembershipPartner[];
      expect(partner.socialSecurity).toMatchObject({ attachment, number });
      expect(partner.cam.number).toBe(fund);
      // One answer without the other counts as none: `isActive` was "1", but the empty
      // `hasMutuelle` sets both to "0".
      expect(partner.civility).toMatchObject({ isActive: '0', hasMutuelle: '0' });
    },
  );

  // An empty choice is no choice, so `rattachement` decides. A filled one wins, and is the only
  // source of `M`.
  it.each([
    ['M', undefined, { A: true, C: true, M: false, NULL: false }],
    ['C', undefined, { A: false, C: true, M: false, NULL: false }],
    ['', {}, { A: false, C: false, M: false, NULL: true }],
    ['', { M: true }, { A: false, C: false, M: true, NULL: false }],
  ])('reads a child attached with "%s" and the choice %j', (rattachement, attachment, expected) => {
    const { people } = read({
      beneficiaires: [insured, { type: 'E01', rattachement }],
      misc: { beneficiaryAttachment: { E01: { attachment } } },
    });
    expect(people[0].socialSecurity).toMatchObject({ attachment: expected });
    expect((people[0] as MembershipChild).hasPartner).toBe(expected.C);
  });

  it('holds the key of a social-security number, which HR registers as a number, in two digits', () => {
    // The key 9 is padded to "09"; the number would otherwise be one character short.
    const { user } = read({ beneficiaires: [{ ...insured, clefSS: 9 }] });
    expect(user.socialSecurity.number).toBe('185035935011809');
  });

  it('shows a price, but not that there is none', () => {
    // Prices are in cents: 123450 reads as 1 234,50.
    const contract = (price: number) =>
      read({ misc: { product: { price, frequence: 'T' } } }).user.contract;
    expect(contract(123450)).toHaveProperty('priceFormatted', '1 234,50');
    expect(contract(0)).not.toHaveProperty('priceFormatted');
  });

  // A price asks for an account until `levyAccount` is answered, and a price of 0 asks for none.
  // The expatriate edition asks even without a product.
  it.each([
    [{ product: { price: 4250, frequence: 'M' } }, false, true],
    [{ product: { price: 4250, frequence: 'M' }, bank: { levyAccount: 'INSURED' } }, false, false],
    [{ product: { price: 0, frequence: 'M' } }, false, false],
    [{}, true, true],
  ])('with %j (expatriate: %s) still needs an account: %s', (misc, isBenefits, expected) => {
    expect(read({ misc }, isBenefits).user.hasToGiveAccount).toBe(expected);
  });

  it('tells the accounts apart, in the expatriate edition with their details', () => {
    const banque = { iban: 'FR76', titulaire: 'NICOLAS GIRARD', codeBic: 'TILL' };
    const cotisation = {
      ibanPrelevement: 'FR99',
      titulairePrelevement: 'L GIRARD',
      codBicCot: 'X',
    };
    const vip = { iban: 'GB12', codeBic: 'LOND', domiciliationBancaire: 'CITY', monnaie: 'GBP' };

    // `levy` is taken out so that each account is compared by itself.
    const { levy, ...refund } = read({ beneficiaires: [{ ...insured, banque, cotisation }] }).user
      .bank;
    expect(refund).toMatchObject({ bankNumber: 'FR76', bic: 'TILL', country: '' });
    expect(levy).toEqual({ bankNumber: 'FR99', accountFullname: 'L GIRARD', bic: 'X' });

    const misc = { vip: { beneficiaryBankInfos: { A: 'GB' } } };
    // Both accounts are in the entry, and this edition reads `vip` rather than `banque`. The
    // country comes from `misc`, not from the entry.
    expect(
      read({ beneficiaires: [{ ...insured, banque, vip }], misc }, true).user.bank,
    ).toMatchObject({
      bankNumber: 'GB12',
      bic: 'LOND',
      country: 'GB',
      institution: 'CITY',
      currency: 'GBP',
      levy: undefined,
    });
  });
});
