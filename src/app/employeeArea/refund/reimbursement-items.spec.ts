/*
 * Checks how the acts of a reply become display items: formatted amounts and dates, the choice
 * between euro and local line, and which acts are dropped. The tests start from one complete
 * sample act, override the fields under test, and mostly go through a helper that wraps the acts
 * in a reply. The formatting helpers are not mocked here, so the expected strings depend on them
 * too.
 */
import type { PrestationRecord } from './prestation-record';
import { toReimbursementItems } from './reimbursement-items';

/**
 * Strings and numbers are mixed because both must format alike: '12.5' here and 12.5 in `decompte`
 * both end as "12,50".
 */
const euro = {
  codeMonnaie: 'EUR',
  fraisReel: '1234567.891',
  remboursementSecu: 16.5,
  remboursementQuorvane: '12.5',
  remboursementAutre: 0,
  remboursementCompagnie: 0,
  resteACharge: -5,
};

/**
 * Overrides replace whole top-level fields, with no deep merge. The local line has an empty
 * currency, so the euro line is used although `read` asks for 'locale'.
 */
const prestation = (fields: Partial<PrestationRecord> = {}): PrestationRecord => ({
  cle: { categorie: 'Dentaire', libelleBOlong: 'COURONNE', dateRemboursement: '20240320' },
  prenom: 'JEAN-PIERRE',
  dateDeSoin: '2024-03-05',
  ligne: { euro, locale: { ...euro, codeMonnaie: '' } },
  paiement: { date: '3.4.2024', iban: 'FR76 1234', mode: 'V', montant: 9, codeMonnaie: 'CHF' },
  decompte: { remboursementQuorvane: 12.5 },
  libelleInstance: '',
  codeInstance: '',
  ...fields,
});

const read = (
  prestations: PrestationRecord[],
  { dateRemboursement = '20240401', isBenefits = false } = {},
) =>
  toReimbursementItems(
    { prestations, cleDernierePrestation: { dateRemboursement } },
    { currency: 'locale', isBenefits, unnamedAct: 'Sans nom' },
  );

it('writes an act as the screens show it', () => {
  const [item] = read([prestation()]);
  expect(item.picto).toContain('class="ico-dentaire"');
  // Months count from 0 in this constructor, so 2 is March.
  expect(new Date(item.timestamp)).toEqual(new Date(2024, 2, 5));
  expect(item).toMatchObject({
    key: 0,
    name: 'Dentaire',
    fullname: 'Couronne',
    beneficiary: 'Jean-pierre',
    dateString: '05/03/2024',
    amount: '1 234 567,89',
    currency: 'EUR',
    details: {
      secu: '16,50',
      quorvane: { formattedValue: '12,50', value: 12.5 },
      resteACharge: '-5,00',
      autre: '0,00',
      compagnie: 0,
      instanceLabel: '',
      instanceRefused: false,
    },
    transaction: {
      iban: 'FR76 1234',
      date: '03/04/2024',
      mode: 'V',
      amount: '12,50',
      currency: 'EUR',
    },
    dateRemboursement: '20/03/2024',
  });
});

it('takes the local line when it has a currency, and the payment of the expatriate edition', () => {
  const locale = { ...euro, codeMonnaie: 'CHF', remboursementQuorvane: 0 };
  const [item] = read([prestation({ ligne: { euro, locale } })], { isBenefits: true });
  expect([item.currency, item.details.quorvane]).toEqual(['CHF', { formattedValue: 0, value: 0 }]);
  // With `isBenefits` and a payment currency, the amount is `montant`, 9, and not the 12.5 of
  // `decompte`.
  expect(item.transaction).toMatchObject({ amount: '9,00', currency: 'CHF' });
});

it('shows as taken back what a correction takes back', () => {
  const correction = { ...euro, remboursementQuorvane: -9 };
  const [item] = read([prestation({ ligne: { euro: correction, locale: correction } })]);
  // A negative share must be formatted like a positive one; only 0 or an unreadable value becomes
  // a plain 0.
  expect(item.details.quorvane).toEqual({ formattedValue: '-9,00', value: -9 });
});

it('leaves out an act without a date of care, and keeps counting', () => {
  const acts = [prestation({ dateDeSoin: '' }), prestation({ dateDeSoin: '05/03/2024' })];
  // The empty date falls back to the reply's 20240401. '05/03/2024' is present but not readable,
  // so it gets no fallback and the act goes.
  expect(read(acts).map(({ key, dateString }) => [key, dateString])).toEqual([[0, '01/04/2024']]);
  // Without the fallback the first two acts go. The third has key 2 because keys are positions in
  // the reply, not in the result.
  expect(read([...acts, prestation()], { dateRemboursement: '' }).map(({ key }) => key)).toEqual([
    2,
  ]);
});

// Codes are compared as strings, so the leading zero counts.
it.each([
  ['013', true],
  ['13', false],
])('counts the outcome "%s" as a refusal: %s', (codeInstance, refused) => {
  expect(read([prestation({ codeInstance })])[0].details.instanceRefused).toBe(refused);
});

it('names an act without labels, and compares categories as they are written', () => {
  const cle = { categorie: 'DENTAIRE', libelleBOlong: '', dateRemboursement: '20240231' };
  const [item] = read([prestation({ cle })]);
  // 31 February is no real day, so the payment date stays empty.
  expect(item).toMatchObject({ name: 'Dentaire', fullname: 'Sans nom', dateRemboursement: '' });
  // The icon is looked up by the raw category, and 'DENTAIRE' does not match as 'Dentaire' does.
  expect(item.picto).toContain('class="ico-autre-type-acte"');
});

it('reads an empty answer', () => {
  const reading = { currency: 'locale', isBenefits: false, unnamedAct: '' } as const;
  expect(toReimbursementItems(null, reading)).toEqual([]);
});

// Each of these makes reading the act throw. The last has no local currency and no euro line to
// fall back to.
it.each([
  null,
  { ...prestation(), paiement: undefined },
  { ...prestation(), decompte: null },
  prestation({ ligne: { locale: { codeMonnaie: '' } } as PrestationRecord['ligne'] }),
])('leaves out an act that lacks a record, and shows the others: %#', (incomplete) => {
  const acts = [incomplete as PrestationRecord, prestation()];
  expect(read(acts).map(({ key }) => key)).toEqual([1]);
});
