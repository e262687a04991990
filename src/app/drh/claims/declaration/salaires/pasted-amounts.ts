import { readAmount } from '@app/core/reference/read-amount';

/** What a cell says: an amount, nothing (`null`, also for "- €"), or something else (`undefined`). */
export type CellAmount = number | null | undefined;

/** Thousands may be grouped; a date has such marks too, but not before three digits. */
const amountShape = /^[-−+]?€?(\d{1,3}([ .,'’]\d{3})+|\d*)([.,€]\d*)?(€|EUR)?$/i;
const monthShape =
  /^(\d|jan|f[ée]v|feb|mar|a[pv]r|ma[iy]|jui|ju[nl]|ao[uû]|aug|sep|oct|nov|d[ée]c)/i;

function readCell(copied: string, language: string): CellAmount {
  const text = copied
    .trim()
    .replace(/\s+/g, ' ')
    .replace(/ ?([-−+€]|EUR) ?/gi, '$1');
  return amountShape.test(text) ? readAmount(text, language) : undefined;
}

const isAmount = (cell: CellAmount) => typeof cell === 'number';

/**
 * The amounts in cells that were copied from a spreadsheet, row by row, without the headings above them and the
 * months, dates and names before them.
 */
export function pastedAmounts(copied: string, language: string): CellAmount[][] {
  const lines = copied.replace(/\r?\n$/, '').split(/\r?\n/);
  const texts = lines.map((line) => line.split('\t'));
  const rows = texts.map((cells) => cells.map((text) => readCell(text, language)));

  const isLabel = (_: CellAmount, column: number) =>
    rows.some((cells) => cells[column] === undefined && cells.slice(column + 1).some(isAmount)) &&
    !rows.some((cells) => isAmount(cells[column]));
  const left = 1 + Math.max(...rows.map((cells) => cells.findLastIndex(isLabel)));
  // A month may have no salary; its row is no heading all the same.
  const isOfMonth = (row: number) =>
    texts[row].slice(0, left).some((label) => monthShape.test(label));
  const top = rows.findIndex(
    (cells, row) => cells.some(isAmount) || !cells.includes(undefined) || isOfMonth(row),
  );
  return top < 0 ? [] : rows.slice(top).map((cells) => cells.slice(left));
}
