/*
 * Checks the rules for ending a cover without any component: which questions a reason calls for,
 * which days are allowed, and what the request contains. The first two groups go through tables of
 * circumstances, the second with a fixed today. The last table compares whole requests, so a field
 * of the record that slips through makes it fail.
 */
import { NgbCalendarGregorian, NgbDate } from '@ng-bootstrap/ng-bootstrap/datepicker';
import { type RadiationAnswers, radiationRequest } from './radiation-request';
import { radiationPeriod, radiationQuestions } from './radiation-rules';

describe('the questions that a reason calls for', () => {
  // Rows override these defaults. As portability is wanted here, its duration is expected wherever
  // portability is asked, unless a row says "0".
  const everyday = { isBenefits: false, isSandrel: false, dispense: false, goPortability: '1' };

  // The expected names stand in the order in which `radiationQuestions` returns them, and an empty
  // text means that nothing more is asked. For `autre` with `isSandrel`, `keepWarranty` drops out
  // while portability stays.
  it.each([
    [{ reason: '' }, 'radiationCertificate keepWarranty goPortability portabilityDuration'],
    [{ reason: 'retraite', goPortability: '0' }, 'radiationCertificate keepWarranty goPortability'],
    [{ reason: 'deces' }, ''],
    [{ reason: 'mutation' }, 'mutationSociety'],
    [{ reason: 'demission' }, 'radiationCertificate keepWarranty'],
    [
      { reason: 'autre', isSandrel: true },
      'reasonOther radiationCertificate goPortability portabilityDuration',
    ],
    [{ reason: 'retraite', dispense: true }, 'radiationCertificate keepWarranty'],
    [{ reason: 'retraite', isBenefits: true }, 'radiationCertificate'],
  ] as const)('%j: %s', (circumstances, expected) => {
    const asked = Object.entries(radiationQuestions({ ...everyday, ...circumstances }));
    expect(asked.flatMap(([name, isAsked]) => (isAsked ? [name] : [])).join(' ')).toBe(expected);
  });
});

describe('the days on which a cover can end', () => {
  const calendar = new NgbCalendarGregorian();
  // Fixes today at 30 November 2026, on which all the expected days below depend. The end of a
  // month also tests the shorter one: three months later there is no 30 February, so the period
  // ends on the 28th.
  beforeEach(() => void vi.spyOn(calendar, 'getToday').mockReturnValue(new NgbDate(2026, 11, 30)));

  // The limits are 91 days either way, both included: 31 August 2026 and 1 March 2027. An entry on
  // 31 August still moves the first day, one on 30 August is ignored and gives the usual period.
  // An entry on 2 March 2027 is one day too late, so the request is impossible.
  it.each([
    ['employees of the plan', false, '2026-12-10', '2026-8-30', undefined, undefined],
    ['exempted until soon', true, '2026-12-10', '2026-12-10', '10/12/2026', false],
    ['exempted until 91 days from now', true, '2027-03-01', '2027-3-1', '01/03/2027', false],
    ['exempted for longer', true, '2027-03-02', '2027-3-2', '02/03/2027', true],
    ['exempted until 91 days ago', true, '2026-08-31', '2026-8-31', '31/08/2026', false],
    ['exempted until long ago', true, '2026-08-30', '2026-8-30', undefined, undefined],
    ['exempted without a day', true, undefined, '2026-8-30', undefined, undefined],
  ])('%s', (_, dispense, entreeDateRegime, first, planEntry, isImpossible) => {
    const period = radiationPeriod(calendar, { dispense, entreeDateRegime });
    const days = [period.min, period.max].map(({ year, month, day }) =>
      [year, month, day].join('-'),
    );
    // The last day is the same in each row, because an entry day moves only the first one.
    expect(days).toEqual([first, '2027-2-28']);
    expect([period.planEntry, period.isImpossible]).toEqual([planEntry, isImpossible]);
  });
});

// Each row gives the answers and only those fields that differ from the common expectation further
// down. For `autre` the free text takes the place of the reason.
it.each<[RadiationAnswers, object]>([
  [
    { reason: 'autre', reasonOther: 'Départ', radiationCertificate: '1', goPortability: '0' },
    { motifRadiation: 'Départ', coutCertificationRadiation: 'O' },
  ],
  [
    { reason: 'demission', keepWarranty: '1' },
    { motifRadiation: 'demission', coutK22: 'O' },
  ],
  [
    { reason: 'retraite', goPortability: '1', portabilityDuration: 9, email: 'c@d.fr' },
    { motifRadiation: 'retraite', aniOrNani: 'O', dureePortabilite: 9, adresseInet: 'c@d.fr' },
  ],
  [
    { reason: 'mutation', mutationSociety: 'HORIZON' },
    { motifRadiation: 'mutation', mutationSociety: 'HORIZON' },
  ],
])('sends %j with the employee’s record, without what others must not see', (answers, sent) => {
  // `context`, `loginNelvora`, `passwordNelvora` and `cleMtc` are to be held back, while
  // `unknownField` shows that a field nobody has listed is passed on.
  const record = {
    context: { status: '00' },
    loginNelvora: '7',
    passwordNelvora: 'secret',
    cleMtc: '48',
    numMtc: '2840575112034',
    adresseInet: 'a@b.fr',
    unknownField: 'x',
  };
  const date = { year: 2027, month: 1, day: 5 };
  // The record's address moves to `adresseMailPerso`, as `adresseInet` now holds the one from the
  // answers, or null. `sent` is spread last so that a row's values replace the defaults.
  expect(radiationRequest(record, { date, ...answers }, '0412')).toEqual({
    numMtc: '2840575112034',
    unknownField: 'x',
    idHierarchy: '0412',
    dateSaisie: '2027-01-05',
    dureePortabilite: null,
    coutTiersPayant: 'N',
    coutCertificationRadiation: 'N',
    coutK22: 'N',
    aniOrNani: 'N',
    dateEffetPortabilite: '2027-01-05',
    mutationSociety: null,
    adresseMailPerso: 'a@b.fr',
    adresseInet: null,
    ...sent,
  });
});
