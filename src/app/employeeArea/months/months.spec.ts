/*
 * Checks the month arithmetic at its edges: days that some months lack, the turn of the year, the
 * limit of 28, and months outside the window.
 */
import {
  groupByMonth,
  longerWindow,
  monthOfDisplayDate,
  monthWindow,
  windowLengthFor,
} from './months';

// One month back from 31 March with the day kept would be 31 February, which Date turns into 2
// March: March twice, no February. monthWindow gives no day, so Date takes the first.
it.each([
  [new Date(2024, 2, 31), ['3-2024', '2-2024', '1-2024']],
  [new Date(2024, 4, 31), ['5-2024', '4-2024', '3-2024']],
  [new Date(2024, 0, 1), ['1-2024', '12-2023', '11-2023']],
])('from %s back, no month is skipped or repeated', (today, months) => {
  expect(monthWindow(today, 3)).toEqual(months);
});

it('grows by three months up to 28', () => {
  const lengths = [3];
  for (let use = 1; use <= 10; use++) lengths.push(longerWindow(lengths[use - 1]));
  expect(lengths).toEqual([3, 6, 9, 12, 15, 18, 21, 24, 27, 28, 28]);
});

// From March 2024, March 2023 lies 12 months back and needs 13 months, reached by the steps 3, 6,
// 9, 12, 15. December 2021 lies 27 back and is the last one; earlier, future and unreadable months
// run to 28 as well.
it.each([
  ['2-2024', 3],
  ['3-2023', 15],
  ['12-2021', 28],
  ['11-2021', 28],
  ['4-2024', 28],
  ['NaN-NaN', 28],
])('reaches %s with %i months', (month, length) => {
  expect(windowLengthFor(month, new Date(2024, 2, 31), 3)).toBe(length);
});

it('groups by month, newest first, equal dates in the order given', () => {
  const items = ['02/03/2024 a', '15/03/2024 b', '01/02/2024 c', '02/03/2024 d'];
  const byDay = (a: string, b: string) => Number(b.slice(0, 2)) - Number(a.slice(0, 2));
  expect([...groupByMonth(items, (item) => monthOfDisplayDate(item.slice(0, 10)), byDay)]).toEqual([
    ['3-2024', ['15/03/2024 b', '02/03/2024 a', '02/03/2024 d']],
    ['2-2024', ['01/02/2024 c']],
  ]);
});
