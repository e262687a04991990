import { readAmount } from '@app/core/reference/read-amount';
import { readMonthLabel } from './month-label';
import type { SalaryMonth } from './salary-months';

/** What a cell says: an amount, nothing (`null`, also for "- €"), or something else (`undefined`). */
export type CellAmount = number | null | undefined;

/** Thousands may be grouped; a date has such marks too, but not before three digits. */
const amountShape = /^[-+(]?€?[-+]?(\d{1,3}([ .,'’]\d{3})+|\d*)([.,€]\d*)?-?€?\)?$/;

function readCell(text: string, language: string): CellAmount {
  const cell = text
    .replace(/[\p{Pd}−]/gu, '-')
    .replace(/\p{Sc}|EUR(OS?)?/giu, '€')
    .replace(/ ?([-+()€]) ?/g, '$1');
  if (!amountShape.test(cell) || readMonthLabel(text)) return undefined;
  const amount = readAmount(cell.replace(/-/g, ''), language);
  // Bookkeepers put the minus behind, or brackets around; "2450,-" only has no cents.
  return amount && /^€?[-(]|\d-/.test(cell) ? -amount : amount;
}

const isAmount = (cell: CellAmount) => typeof cell === 'number';

/** Month and year may stand in two cells. */
const joinYears = (copied: string) =>
  copied
    .replace(/^(\p{L}+\.?|\d\d?)\t(20\d\d)(?=\t)/gmu, '\t$1/$2')
    .replace(/^(20\d\d)\t(\p{L}+\.?|\d\d?)(?=\t)/gmu, '\t$2/$1');

/**
 * The amounts in cells that were copied from a spreadsheet, by the row of the table that they belong to: that of the
 * month named beside them, or else one row after the other from `firstRow` on. The row after the months is for their
 * total. There are none at all where it is not certain what one of them stands for.
 */
export function pastedAmounts(
  copied: string,
  language: string,
  months: readonly SalaryMonth[],
  firstRow: number,
): CellAmount[][] {
  const lines = joinYears(copied.replace(/\r?\n$/, ''))
    .split(/\r?\n/)
    .map((line) => {
      const cells = line.split('\t').map((text) => text.replace(/\s+/g, ' ').trim());
      const amounts = cells.map((text) => readCell(text, language));
      const labels = cells.map(readMonthLabel);
      const isTotal = /^(sous-)?total/i.test(cells[0]) && amounts.some(isAmount);
      const left = isTotal ? 1 : 1 + labels.findLastIndex(Boolean);
      const isHeading = amounts.includes(undefined) && !amounts.some(isAmount);
      return { amounts, labels, left, isTotal, isHeading, isOfMonth: labels.some(Boolean) };
    });
  const left = Math.max(...lines.map((line) => line.left));
  const top = lines.findIndex(({ isHeading }) => !isHeading);
  const isForTotal = firstRow === months.length && lines.some(({ isTotal }) => isTotal);
  const hasMonths = !isForTotal && lines.some(({ isOfMonth }) => isOfMonth);
  const taken = lines.filter(({ isTotal, isOfMonth }, index) =>
    hasMonths ? isOfMonth : isTotal === isForTotal && index >= top,
  );

  const rows: CellAmount[][] = [];
  for (const [index, { amounts, labels }] of taken.entries()) {
    const places = hasMonths ? placesOf(labels, months) : [firstRow + index];
    const own = amounts.slice(left);
    // What is not understood may be a name, or the salary itself.
    const isUnclear = own.slice(0, own.findLastIndex(isAmount) + 1).includes(undefined);
    const isTwice = places.length > 1 || places.some((place) => rows[place]);
    if (isUnclear || isTwice || amounts.slice(0, left).some(isAmount)) return [];
    places.forEach((place) => (rows[place] = own));
  }
  return rows;
}

/** Where the table shows the month; without its year, there may be two. */
function placesOf(
  labels: readonly ReturnType<typeof readMonthLabel>[],
  months: readonly SalaryMonth[],
): number[] {
  const isNamed = ({ year, month }: SalaryMonth) =>
    labels.every((label) => !label || (label.month === month && (label.year ?? year) === year));
  return [...months.keys()].filter((row) => isNamed(months[row]));
}
