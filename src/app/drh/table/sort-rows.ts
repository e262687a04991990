export interface SortOrder {
  column: string;
  descending: boolean;
}

/** What a click on a column's title makes of the order: there is always one. */
export const nextOrder = (order: SortOrder, column: string): SortOrder => ({
  column,
  descending: order.column === column && !order.descending,
});

/** "15/03/2024" as "2024-03-15", which sorts and compares as the day does. */
export const dayKey = (text: string): string =>
  text && `${text.slice(6)}-${text.slice(3, 5)}-${text.slice(0, 2)}`;

/** Columns whose name tells of a date hold "DD/MM/YYYY". */
export const isDateColumn = (column: string): boolean => /date/i.test(column);

/**
 * Sorts by days, numbers, or text whatever its case; accents come after "z". Rows without a day come before
 * the others, and equal rows keep their order.
 */
export function sortRows<Row extends object>(
  rows: readonly Row[],
  { column, descending }: SortOrder,
): Row[] {
  const textKey = isDateColumn(column) ? dayKey : (text: string) => text.toLowerCase();
  const toKey = (value: unknown) =>
    typeof value === 'number' ? value : textKey(String(value ?? ''));
  const direction = descending ? -1 : 1;
  return rows
    .map((row) => ({ row, key: toKey(row[column as keyof Row]) }))
    .sort((a, b) => (a.key < b.key ? -direction : a.key > b.key ? direction : 0))
    .map(({ row }) => row);
}
