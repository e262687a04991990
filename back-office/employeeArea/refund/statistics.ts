/*
 * Adds up reimbursements for the spending analysis: who bore the cost, what it was spent on and
 * whom the plan paid. The caller selects the lines first, with periodStart giving the earliest
 * day; the sums are made in cents and converted to euros last, which keeps floating-point errors
 * from building up.
 */
import { isoDate } from '../../tools/calendar.ts';
import type { ActFamily } from './act-catalogue.ts';
import type { Reimbursement } from './reimbursements.ts';

export type Period = 'SinceBeginning' | 'Last12Months' | 'SinceStartOfYear';

/**
 * Counts back by the calendar: 12 months before 15 March is 15 March of last year, and 29 February
 * rolls on to 1 March when the earlier year has none. SinceBeginning reaches 24 months back, less
 * than the 28 that are invented.
 */
export function periodStart(period: Period, today: Date): string {
  if (period === 'SinceStartOfYear') return `${today.getFullYear()}-01-01`;
  const months = period === 'Last12Months' ? 12 : 24;
  return isoDate(new Date(today.getFullYear(), today.getMonth() - months, today.getDate()));
}

const sum = (lines: Reimbursement[], part: 'cost' | 'social' | 'plan') =>
  lines.reduce((cents, line) => cents + line[part], 0);

const euros = (cents: number) => cents / 100;

/** Who paid. */
export function payers(lines: Reimbursement[]) {
  const [cost, social, plan] = (['cost', 'social', 'plan'] as const).map((part) =>
    sum(lines, part),
  );
  return {
    montantTotal: euros(cost),
    securiteSociale: euros(social),
    quorvane: euros(plan),
    autreComplementaire: 0,
    resteACharge: euros(cost - social - plan),
  };
}

/**
 * A family missing here would still count in montantTotal but have no entry in the split; one
 * without lines gets 0.
 */
const actFamilies: ActFamily[] = [
  'Dentaire',
  'Hospitalisation',
  'MedecineDeVille',
  'Optique',
  'Pharmacie',
  'Autres',
];

/** What it was spent on. */
export function spendingByAct(lines: Reimbursement[]) {
  const spentOn = (name: ActFamily) => lines.filter(({ family }) => family === name);
  return {
    montantTotal: euros(sum(lines, 'cost')),
    depensesParActes: Object.fromEntries(
      actFamilies.map((name) => [name, euros(sum(spentOn(name), 'cost'))]),
    ),
  };
}

/** Whom the plan paid. */
export function paidByPlan(lines: Reimbursement[]) {
  const toThirdParties = lines.filter(({ payment }) => payment === 'third party');
  return {
    assure: euros(sum(lines, 'plan') - sum(toThirdParties, 'plan')),
    professionelSante: euros(sum(toThirdParties, 'plan')),
  };
}
