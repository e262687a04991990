import { roundTo } from '@app/core/reference/numbers';

/** A month whose salary counts for the benefits. */
export interface SalaryMonth {
  year: number;
  /** Counted from 0. */
  month: number;
  /** Of the others, only what came on top of the fixed salary counts. */
  countsFixedSalary: boolean;
}

/** How many months a period has, and of how many of them the fixed salary counts. */
const lengths: Record<string, [number, number]> = {
  '01': [12, 1],
  '03': [12, 3],
  '12': [12, 12],
  '14': [14, 14],
  '4T': [12, 12],
};

/**
 * The months before the one in which the work stopped (YYYY-MM-DD), the latest first. A period of
 * quarters ends with the last whole quarter.
 */
export function salaryMonths(stopDay: string, period: string): SalaryMonth[] {
  const [year, month] = stopDay.split('-').map(Number);
  const [count, fixed] = lengths[period];
  const latest = year * 12 + month - 2;
  const last = period === '4T' ? latest - ((latest + 1) % 3) : latest;
  return Array.from({ length: count }, (_, index) => ({
    year: Math.floor((last - index) / 12),
    month: (last - index) % 12,
    countsFixedSalary: index < fixed,
  }));
}

/** The sum of each column, to the cent. */
export const columnTotals = (rows: readonly (readonly number[])[]): number[] =>
  salaryColumns.map((_, column) =>
    roundTo(
      2,
      rows.reduce((sum, row) => sum + row[column], 0),
    ),
  );

/** The amounts of a month, in the order of the table. */
export const salaryColumns = [
  {
    field: 'salaireFixeHorsVariableBrut',
    isFixed: true,
    title: 'drh.sinisterDeclaration.salaire.fix',
    detail: 'drh.sinisterDeclaration.salaire.fix.brut',
  },
  {
    field: 'salaireFixeHorsVariabletNet',
    isFixed: true,
    title: 'drh.sinisterDeclaration.salaire.fix',
    detail: 'drh.sinisterDeclaration.salaire.fix.net',
  },
  {
    field: 'variableBrut',
    isFixed: false,
    title: 'drh.sinisterDeclaration.salaire.variable',
    detail: 'drh.sinisterDeclaration.salaire.variable.brut',
  },
  {
    field: 'variableNet',
    isFixed: false,
    title: 'drh.sinisterDeclaration.salaire.variable.net',
    detail: 'drh.sinisterDeclaration.salaire.variable.brut',
  },
] as const;
