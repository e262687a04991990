import { roundTo } from '@app/core/reference/numbers';

/** A month whose salary counts for the benefits. */
export interface SalaryMonth {
  year: number;
  /** Counted from 0. */
  month: number;
  /** Of the others, only what came on top of the fixed salary counts. */
  countsFixedSalary: boolean;
}

interface SalaryPeriod {
  label: string;
  months: number;
  /** Of how many of its months the fixed salary counts. */
  fixed: number;
}

/** By the back office's codes. */
export const salaryPeriods: Partial<Record<string, SalaryPeriod>> = {
  '01': { label: 'drh.sinisterDeclaration.period.01', months: 12, fixed: 1 },
  '03': { label: 'drh.sinisterDeclaration.period.03', months: 12, fixed: 3 },
  '12': { label: 'drh.sinisterDeclaration.period.12', months: 12, fixed: 12 },
  '14': { label: 'drh.sinisterDeclaration.period.14', months: 14, fixed: 14 },
  '4T': { label: 'drh.sinisterDeclaration.period.4T', months: 12, fixed: 12 },
};

/**
 * The months before the one in which the work stopped (YYYY-MM-DD), the latest first. A period of
 * quarters ends with the last whole quarter; an unknown one has no months.
 */
export function salaryMonths(stopDay: string, period: string): SalaryMonth[] {
  const [year, month] = stopDay.split('-').map(Number);
  const { months, fixed } = salaryPeriods[period] ?? { months: 0, fixed: 0 };
  const latest = year * 12 + month - 2;
  const last = period === '4T' ? latest - ((latest + 1) % 3) : latest;
  return Array.from({ length: months }, (_, index) => ({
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
