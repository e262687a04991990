import { maskDate } from './date-mask';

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
  ['|', '15//11', '15/11|'],
  ['|', 'a1', '1|'],
  ['15/11/2026|', '7', '15/11/2026|'],
  // A selected month, a month typed over, and on from there.
  ['15/|/2026', '02', '15/02|/2026'],
  ['15/|11/2026', '02', '15/02|/2026'],
  ['15/1|1/2026', '2', '15/12|/2026'],
  ['15/02|/2026', '/2027', '15/02/2027|'],
  ['15/02|/2026', '2027', '15/02/2027|'],
  ['|15/11/2026', '07', '07|/11/2026'],
  ['1|/9/2026', '2', '12|/9/2026'],
])('%s, then %s: %s', (start, keys, expected) => {
  expect(type(start, keys)).toBe(expected);
});

it.each([
  ['2026-11-15', '15/11/2026'],
  ['2026-11-15T10:00:00', '15/11/2026'],
  [' 15 / 11 / 2026 ', '15/11/2026'],
  ['15112026', '15/11/2026'],
  ['1/9/2026', '1/9/2026'],
])('takes a pasted "%s"', (pasted, text) => {
  expect(maskDate(pasted)).toEqual({ text, caret: text.length });
});
