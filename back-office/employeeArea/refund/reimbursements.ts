import type { Family, Person } from '../../people.ts';
import { addDays, isoDate } from '../../tools/calendar.ts';
import { kept } from '../../tools/kept.ts';
import { seededRandom } from '../../tools/random.ts';
import { type ActType, actCatalogue, generalist, glasses, osteopath } from './act-catalogue.ts';

/** One reimbursed act. The list, the statements and the statistics are all told from these. */
export interface Reimbursement extends ActType {
  person: Person;
  /** "YYYY-MM-DD" */
  careDate: string;
  paidOn: string;
  payment: 'transfer' | 'cheque' | 'third party';
  iban: string;
  /** Why less than usual was paid, or nothing. */
  outcome?: { code: string; label: string };
  /** Care paid abroad: the currency, and what one of its units is worth in euros. */
  foreign?: { currency: string; rate: number };
}

const sterling = { currency: 'GBP', rate: 1.15 };

/** What happened in every family, that many months ago, beside its everyday care. */
const occasions: { monthsAgo: number; what: ActType & Partial<Reimbursement> }[] = [
  { monthsAgo: 1, what: glasses },
  {
    monthsAgo: 1,
    what: {
      ...generalist,
      category: 'Acte non remboursé',
      label: 'Vitamines',
      family: 'Pharmacie',
      cost: 1490,
      social: 0,
      plan: 0,
      outcome: { code: '013', label: 'Produit non pris en charge par votre contrat' },
    },
  },
  { monthsAgo: 2, what: { ...generalist, payment: 'cheque' } },
  {
    monthsAgo: 3,
    what: {
      ...osteopath,
      plan: 1500,
      outcome: { code: '021', label: 'Plafond annuel atteint' },
    },
  },
  {
    monthsAgo: 5,
    what: {
      ...generalist,
      category: "Soins à l'étranger",
      label: 'Consultation à Londres',
      family: 'Autres',
      cost: 9200,
      social: 1900,
      plan: 5750,
      foreign: sterling,
    },
  },
];

const monthsOfHistory = 28;

/** The day that lies the given share into a month of the past, 0 being its first. */
function dayOfMonth(today: Date, monthsAgo: number, share: number): Date {
  const month = today.getMonth() - monthsAgo;
  const length = new Date(today.getFullYear(), month + 1, 0).getDate();
  return new Date(today.getFullYear(), month, 1 + Math.floor(share * length));
}

/** Invents a family's reimbursements, newest first: the same ones at every start. */
export function inventReimbursements(family: Family, today: Date): Reimbursement[] {
  const lines: Reimbursement[] = [];
  const iban = family.refundAccount.iban.replace(/(.{4})(?=.)/g, '$1 ');
  // Who lives abroad is treated there.
  const home = family.address.pays === 'FRANCE' ? {} : { foreign: sterling };
  const perMonth = family.actsAMonth ?? 2 + 3 * family.people.length;
  const children = family.people.filter(({ situation }) => situation === 'E');
  const adults = family.people.filter(({ situation }) => situation !== 'E');
  const possible = actCatalogue.filter(({ only }) => only !== 'children' || children.length);
  const totalWeight = possible.reduce((sum, { weight }) => sum + weight, 0);

  for (let monthsAgo = 0; monthsAgo < monthsOfHistory; monthsAgo++) {
    // Each month has its own series: what lies in the future is left out without moving the rest.
    const random = seededRandom(Number(family.loginN9) + monthsAgo);
    const oneOf = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)];

    const add = (what: ActType & Partial<Reimbursement>) => {
      const paidOn = dayOfMonth(today, monthsAgo, random());
      const careDate = addDays(paidOn, -2 - Math.floor(random() * 9));
      const person = oneOf(what.only ? { children, adults }[what.only] : [...adults, ...children]);
      if (paidOn > today) return;
      const payment = what.thirdParty ? 'third party' : (what.payment ?? 'transfer');
      lines.push({
        ...home,
        ...what,
        person,
        careDate: isoDate(careDate),
        paidOn: isoDate(paidOn),
        payment,
        iban: payment === 'transfer' ? iban : '',
      });
    };

    for (const occasion of occasions) if (occasion.monthsAgo === monthsAgo) add(occasion.what);
    for (let i = 0; i < perMonth; i++) {
      let place = random() * totalWeight;
      add(possible.find(({ weight }) => (place -= weight) < 0) ?? generalist);
    }
  }
  return lines.sort((a, b) => b.paidOn.localeCompare(a.paidOn));
}

const invented = kept(() => new Map<string, Reimbursement[]>());

export function reimbursementsOf(family: Family): Reimbursement[] {
  const lines = invented.now.get(family.loginN9) ?? inventReimbursements(family, new Date());
  invented.now.set(family.loginN9, lines);
  return lines;
}
