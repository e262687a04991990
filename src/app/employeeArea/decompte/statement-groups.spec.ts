/*
 * Checks which records are kept, under which month and in which order.
 */
import { groupStatements } from './statement-groups';

it('lists the readable statements of a month newest first', () => {
  // Three of these fall away: the empty date, the one with slashes and 31 February, which does not
  // exist.
  const dates = ['2024-03-02', '2024-03-20', '', '2024/03/05', '2024-02-01', '2024-02-31'];
  const records = dates.map((dateDecompte) => ({ dateDecompte, nomPDF: 'a.pdf' }));
  const groups = groupStatements([{ dateDecompte: '2024-03-07', nomPDF: '' }, ...records]);
  expect([...groups].map(([month, list]) => [month, list.map((row) => row.dateString)])).toEqual([
    ['3-2024', ['20/03/2024', '02/03/2024']],
    ['2-2024', ['01/02/2024']],
  ]);
});
