import { maskDate, toIsoDay } from './date-mask';

/** Types the keys one by one where `|` stands, and shows where the caret ends up. */
function type(start: string, keys: string): string {
  let [before, after] = start.split('|');
  for (const key of keys) {
    const { text, caret } = maskDate(before + key + after, before.length + 1);
    [before, after] = [text.slice(0, caret), text.slice(caret)];
  }
  return `${before}|${after}`;
}

it.each([
  ['|', '15112026', '15/11/2026|'],
  ['|', '15/11/2026', '15/11/2026|'],
  ['|', '1/9/2026', '1/9/2026|'],
  ['|', '15.11.2026', '15/11/2026|'],
  ['|', '15-11-2026', '15/11/2026|'],
  ['|', '2026-11-15', '15/11/2026|'],
  ['|', '2026-9-1', '2026/9/1|'],
  ['|', '15//11', '15/11|'],
  ['|', 'a1', '1|'],
  // What stands there stays: a day, month or year typed anew, or too much of it.
  ['15/11/2026|', '7', '15/11/20267|'],
  ['31/12/2026|', '15/01/2027', '31/12/202615012027|'],
  ['|12/2026', '3/', '3/|12/2026'],
  ['|12/2026', '03/', '03/|12/2026'],
  ['|/12/2026', '03/', '03/|12/2026'],
  ['15/|/2026', '02', '15/02|/2026'],
  ['15/|/2026', 'x', '15/|/2026'],
  ['15/|11/2026', '02', '15/02|11/2026'],
  ['1|/9/2026', '2', '12|/9/2026'],
])('%s, then %s: %s', (start, keys, expected) => {
  expect(type(start, keys)).toBe(expected);
});

it.each([
  ['2026-11-15', '2026-11-15'],
  ['2026-11-15T10:00:00', '2026-11-15'],
  [' 15 / 11 / 2026 ', '2026-11-15'],
  ['15112026', '2026-11-15'],
  ['1/9/2026', '2026-09-01'],
  ['15/11/26', '15/11/26'],
  ['2026-11-155', '2026/11/155'],
])('reads a pasted "%s"', (pasted, day) => {
  expect(toIsoDay(maskDate(pasted).text)).toBe(day);
});
