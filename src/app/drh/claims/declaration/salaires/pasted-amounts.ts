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
  // "00412" and "2860299134999" are somebody's numbers.
  if (!amountShape.test(cell) || /^0\d|^\d{8}/.test(cell) || readMonthLabel(text)) return undefined;
  const amount = readAmount(cell.replace(/-/g, ''), language);
  // Bookkeepers put the minus behind, or brackets around; "2450,-" only has no cents.
  return amount && /^€?[-(]|\d-/.test(cell) ? -amount : amount;
}

const isAmount = (cell: CellAmount) => typeof cell === 'number';

/** Columns that are no salary, or that stand in another order than the table's. */
const otherColumns =
  /\b(heures?|hours?|jours?|days?|taux|rate|matricule)\b|n°|^((?!brut|gross)[^])*\bnet\b[^]*(brut|gross)/i;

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
    .map((line) => readLine(line, language));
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
  const headings = lines.filter((line) => !taken.includes(line)).map(({ text }) => text);
  const isCertain =
    !otherColumns.test(headings.join('\n')) &&
    !isNumbered(rows) &&
    (!hasMonths || taken.some(({ hasYear }) => hasYear) || isOneYear(rows, headings, months));
  return isCertain ? rows : [];
}

function readLine(text: string, language: string) {
  const cells = text.split('\t').map((cell) => cell.replace(/\s+/g, ' ').trim());
  const amounts = cells.map((cell) => readCell(cell, language));
  const labels = cells.map(readMonthLabel);
  const isTotal = /^(sous-)?total/i.test(cells[0]) && amounts.some(isAmount);
  return {
    text,
    amounts,
    labels,
    isTotal,
    /** Where the amounts begin. */
    left: isTotal ? 1 : 1 + labels.findLastIndex(Boolean),
    isHeading: amounts.includes(undefined) && !amounts.some(isAmount),
    isOfMonth: labels.some(Boolean),
    hasYear: labels.some((label) => label?.year),
  };
}

/** Whether the first column only counts the months. */
function isNumbered(rows: CellAmount[][]): boolean {
  const first = Object.values(rows).map(([cell]) => cell ?? 0);
  return first.length > 1 && first.every((cell) => Number.isInteger(cell) && cell > 0 && cell < 13);
}

/** Without their years, months stand side by side in the table, and belong to the year of their title. */
function isOneYear(
  rows: CellAmount[][],
  headings: string[],
  months: readonly SalaryMonth[],
): boolean {
  const places = Object.keys(rows).map(Number);
  const years: string[] = headings.join('\n').match(/\b20\d\d\b/g) ?? [];
  const isOfTitle = (place: number) => !years.length || years.includes(`${months[place].year}`);
  const isTogether = !places.length || places.at(-1)! - places[0] + 1 === places.length;
  return isTogether && places.every(isOfTitle);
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
