import { dayOf, periodBounds } from './period';

it.each([
  [new Date(2024, 2, 31), { year: 2022, month: 1, day: 1 }],
  [new Date(2024, 0, 15), { year: 2021, month: 11, day: 1 }],
  [new Date(2024, 1, 29), { year: 2021, month: 12, day: 1 }],
  [new Date(2024, 11, 1), { year: 2022, month: 10, day: 1 }],
])('on %s, history begins on %o', (today, min) => {
  expect(periodBounds(today).min).toEqual(min);
});

it.each([
  [{ year: 2024, month: 3, day: 5 }, '2024-03-05'],
  ['', ''],
  [null, ''],
  ['12/03/', undefined],
  ['12/03/20', undefined],
])('a field with %o gives %s', (value, day) => {
  expect(dayOf(value)).toBe(day);
});
