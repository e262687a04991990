/*
 * Checks the summary sections from raw enrolment records through to the finished lines. `read`
 * passes the entries through `readEnrolment`, the section builders run on the result, and
 * `written` flattens the sections into one string per line to compare. Translations are replaced
 * by the end of their key, so the expectations show which key was chosen. Where a case slices off
 * three lines, these are the last name, first name and birth date.
 */
import type {
  MembershipBeneficiaryEntry,
  MembershipRecord,
} from '@app/records/enrolment/membership-record';
import type { MembershipChild, MembershipPartner } from '@app/records/enrolment/membership-user';
import { readEnrolment } from '@app/records/enrolment/read-enrolment';
import { childSections, partnerSections } from './beneficiary-sections';
import { insuredSections } from './insured-sections';
import type { SummarySection, SummarySettings } from './summary-section';

const address = { voie: '4 RUE DU PORT', codePostale: '33000', bureauDistributeur: 'BORDEAUX' };
const insured: MembershipBeneficiaryEntry = {
  type: 'A',
  civilite: 'M',
  prenom: 'NICOLAS',
  nom: 'GIRARD',
  telephonePortable: '+33612345678',
  telephone: 'UNDEFINED',
  adresse: address,
  idSS: '1850359350118',
  clefSS: '42',
  css: { regime: '01', caisse: '751', centrePaiement: '', clef: '' },
  codeCategorieSociale: 'AS',
};
const partner: MembershipBeneficiaryEntry = {
  type: 'C',
  civilite: 'MME',
  prenom: 'SOPHIE',
  nom: 'BRUN',
  idSS: '2860359350118',
  clefSS: '11',
};

const settings: SummarySettings = {
  isBenefitsUser: false,
  hasFunds: true,
  fundNames: { '01751': '01 - CPAM DE PARIS' },
  // Keeps the last two parts of a key: one that ends in `cam.hasMutuelle.female.true` comes out as
  // 'female.true'.
  words: (key) => key.split('.').slice(-2).join('.'),
};

function read(people: MembershipBeneficiaryEntry[], rest: Partial<MembershipRecord> = {}) {
  const { user, beneficiaryList } = readEnrolment({
    record: { beneficiaires: people, ...rest },
    employeeId: '1',
    isBenefits: false,
  });
  return { user, people: beneficiaryList };
}

/** Each line as one text, after the last word of its label. */
const written = (sections: SummarySection[]) =>
  sections.flatMap(({ lines }) =>
    lines.map(({ label, value }) =>
      [label?.split('.').at(-1), value.map((text) => text.trim()).join(' / ')]
        .filter(Boolean)
        .join(': '),
    ),
  );

// The empty birth date and email keep their labels, while the phone entered as 'UNDEFINED' and the
// situation of somebody without a partner have no line.
it('shows the insured without what was left empty', () => {
  const { user } = read([insured]);
  expect(written(insuredSections(user, settings))).toEqual([
    'lastname: GIRARD',
    'firstname: NICOLAS',
    'birthdate',
    'address: 4 RUE DU PORT / 33000 BORDEAUX',
    'emailAddress',
    'mobile: +33 6 12 34 56 78',
    'male.false',
    'number: 01 751 / 01 - CPAM DE PARIS',
    'teletransmission.true',
    'recap: alsacemoselle.false',
  ]);
});

it('shows expatriates their second address, and nothing of French funds', () => {
  const adresse = { voie: '27 BAKER STREET', bureauDistributeur: 'LONDON', pays: 'GRDE BRETAGNE' };
  const { user } = read([{ ...insured, vip: { adresse } }, partner], {
    salarie: { situation: 'P' },
  });
  const expatriate = { ...settings, language: 'en', isBenefitsUser: true, hasFunds: false };
  expect(written(insuredSections(user, expatriate)).slice(3)).toEqual([
    'familySituation: situation.pacse',
    'address: 4 RUE DU PORT / 33000 BORDEAUX',
    'address: 27 BAKER STREET / LONDON / UNITED KINGDOM',
    'emailAddress',
    'mobile: +33 6 12 34 56 78',
  ]);
});

// The first case, '1' and 'N', gives a yes for the cover and a no for the attachment, with the
// partner's own number. 'O' gives the insured's number and fund instead. The address equals the
// insured's, so no address line is expected.
it.each([
  ['1', 'N', ['female.true', 'female.false', 'number: 2 86 03 59 350 118 11']],
  [
    '0',
    'O',
    [
      'female.false',
      'female.true',
      'number: 1 85 03 59 350 118 42',
      'number: 01 751 / 01 - CPAM DE PARIS',
    ],
  ],
])('shows a partner whose cover is "%s", attached "%s"', (hasMutuelle, rattachement, lines) => {
  const { user, people } = read([insured, { ...partner, rattachement, adresse: address }], {
    misc: { partner: { isActive: '1', hasMutuelle } },
  });
  const sections = partnerSections(people[0] as MembershipPartner, user, settings);
  expect(written(sections).slice(3)).toEqual(lines);
});

describe('a child', () => {
  const contact = { email: 'manon@exemple.fr', telephonePortable: '' };
  // A fixed day, 15 January 2026 as months count from 0, keeps the ages stable: born on 2007-12-01
  // is 18, born on 2008-02-01 is still 17.
  const today = new Date(2026, 0, 15);
  const show = (
    child: Partial<MembershipBeneficiaryEntry>,
    attachment: Record<string, boolean> = {},
    parents = [insured, partner],
  ) => {
    const entry = { type: 'E01' as const, civilite: 'MME', ...contact, ...child };
    const { user, people } = read([...parents, entry], {
      misc: { beneficiaryAttachment: { E01: { attachment } } },
    });
    // Without an enrolled partner `find` gives undefined despite the cast, and the case of the
    // partner who is not enrolled relies on that.
    const family = { user, partner: people.find(({ type }) => type === 'C') as MembershipPartner };
    return written(childSections(people.at(-1) as MembershipChild, family, settings, today)).slice(
      3,
    );
  };
  const insuredNumbers = ['number: 1 85 03 59 350 118 42', 'number: 01 751 / 01 - CPAM DE PARIS'];

  // Through C the child has the partner's number but no fund, as the partner's entry has none. M
  // alone gives no lines, since there is no holder and the child's entry has no number.
  it.each([
    [{ A: true }, ['female: word.myself, NICOLAS GIRARD', ...insuredNumbers]],
    [
      { A: true, C: true, M: true },
      ['female: word.myself, NICOLAS GIRARD word.andYourPartner', ...insuredNumbers],
    ],
    [
      { A: true, M: true },
      ['female: word.myself, NICOLAS GIRARD word.andOtherPerson', ...insuredNumbers],
    ],
    [{ C: true }, ['female: partner.female, SOPHIE BRUN', 'number: 2 86 03 59 350 118 11']],
    [{ M: true }, []],
  ])('attached as %j has the numbers of who covers it', (attachment, lines) => {
    expect(show({}, attachment)).toEqual(lines);
  });

  // `word.andYourPartner` needs just A and C, not a partner's record. With C alone a general term
  // stands in for the name, and no number follows as the child has none.
  it('names a partner who is not enrolled', () => {
    expect(show({}, { A: true, C: true }, [insured])[0]).toContain('word.andYourPartner');
    expect(show({}, { C: true }, [insured])).toEqual(['female: childrenAttachment.conjoint']);
  });

  // NULL sets none of A, C and M, so age decides: at 18 the status and email appear, at 17 neither
  // does, though both are in the record. With A, `slice(1)` passes over the attachment line.
  it('speaks for itself once of age, unless the insured covers it', () => {
    const student = { dateNaissance: '2007-12-01', statusEnfant: 'E' };
    const own = ['status: childrenStatus.student', 'email: manon@exemple.fr'];
    expect(show(student, { NULL: true })).toEqual(own);
    expect(show({ ...student, dateNaissance: '2008-02-01' }, { NULL: true })).toEqual([]);
    expect(show(student, { A: true }).slice(1)).toEqual(insuredNumbers);
  });
});
