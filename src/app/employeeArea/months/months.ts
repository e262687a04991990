/** A calendar month, "3-2024": the id of its block in a page, and the fragment of links to it. */
export type MonthKey = string;

/** The records of each month, newest first; a month without records has no entry. */
export type MonthGroups<Item> = ReadonlyMap<MonthKey, Item[]>;

/** The current month and the 27 before it. */
export const MONTH_HISTORY = 28;
const STEP = 3;

const keyOf = (date: Date): MonthKey => `${date.getMonth() + 1}-${date.getFullYear()}`;

/** The month written in a "YYYY-MM-DD" text. */
export function monthOfIsoDate(text: string): MonthKey {
  const [year, month] = text.split('-');
  return `${Number(month)}-${Number(year)}`;
}

/** The month written in a "DD/MM/YYYY" text. */
export function monthOfDisplayDate(text: string): MonthKey {
  return `${Number(text.slice(3, 5))}-${text.slice(6)}`;
}

/** The current month and those before it. */
export function monthWindow(today: Date, length: number): MonthKey[] {
  return Array.from({ length }, (_, back) =>
    keyOf(new Date(today.getFullYear(), today.getMonth() - back)),
  );
}

export function longerWindow(length: number): number {
  return Math.min(length + STEP, MONTH_HISTORY);
}

/** The length at which the window shows a month, grown step by step; its end when it never does. */
export function windowLengthFor(month: MonthKey, today: Date, length: number): number {
  while (length < MONTH_HISTORY && !monthWindow(today, length).includes(month)) {
    length = longerWindow(length);
  }
  return length;
}

export function groupByMonth<Item>(
  items: Item[],
  monthOf: (item: Item) => MonthKey,
  newestFirst: (a: Item, b: Item) => number,
): MonthGroups<Item> {
  const groups = new Map<MonthKey, Item[]>();
  for (const item of items) {
    const month = monthOf(item);
    const group = groups.get(month);
    if (group) group.push(item);
    else groups.set(month, [item]);
  }
  for (const group of groups.values()) group.sort(newestFirst);
  return groups;
}
