/*
 * Checks which months a stop date and a period code lead to, and that column totals come out in
 * whole cents.
 */
import { columnTotals, salaryMonths } from './salary-months';

const written = ({ year, month }: { year: number; month: number }) => `${month + 1}/${year}`;

// After day and code: latest month, earliest month, number of months, and how many count the fixed
// salary. A stop in May 2024 follows April, which opens a quarter, so 4T goes back to March.
it.each([
  ['2024-03-15', '01', '2/2024', '3/2023', 12, 1],
  ['2024-03-15', '03', '2/2024', '3/2023', 12, 3],
  ['2024-03-15', '12', '2/2024', '3/2023', 12, 12],
  ['2024-03-15', '14', '2/2024', '1/2023', 14, 14],
  ['2024-01-05', '12', '12/2023', '1/2023', 12, 12],
  ['2024-03-15', '4T', '12/2023', '1/2023', 12, 12],
  ['2024-04-01', '4T', '3/2024', '4/2023', 12, 12],
  ['2024-05-20', '4T', '3/2024', '4/2023', 12, 12],
  ['2024-07-10', '4T', '6/2024', '7/2023', 12, 12],
  ['2024-01-05', '4T', '12/2023', '1/2023', 12, 12],
])('of a stop on %s, the period %s goes from %s back to %s', (day, period, ...expected) => {
  const months = salaryMonths(day, period);
  const fixed = months.filter(({ countsFixedSalary }) => countsFixedSalary);
  expect([written(months[0]), written(months.at(-1)!), months.length, fixed.length]).toEqual(
    expected,
  );
});

// Plain addition makes 0.1 + 0.2 a little more than 0.3.
it('adds up cents without a rest', () => {
  expect(
    columnTotals([
      [0.1, 0, 0, 1.005],
      [0.2, 0, 5, 0],
    ]),
  ).toEqual([0.3, 0, 5, 1.01]);
});
