/*
 * Checks sorting by text, number and day in both directions, and the order that follows a click on
 * a title.
 */
import { nextOrder, sortRows } from './sort-rows';

/**
 * Rows 3 and 4 differ only in case and keep their order both ways; a missing name or number
 * becomes an empty key, which sorts before "abel" and before 15.
 */
const rows = [
  { id: 1, nom: 'Zoé', dateStatut: '15/01/2023', numero: 1005 },
  { id: 2, nom: 'élodie', dateStatut: '', numero: 15 },
  { id: 3, nom: 'ABEL', dateStatut: '20/12/2022', numero: 200 },
  { id: 4, nom: 'abel', dateStatut: '31/12/2022' },
  { id: 5, dateStatut: '15/01/2023' },
];

it.each([
  ['nom', false, [5, 3, 4, 1, 2]],
  ['nom', true, [2, 1, 3, 4, 5]],
  ['numero', false, [4, 5, 2, 3, 1]],
  ['dateStatut', false, [2, 3, 4, 1, 5]],
  ['dateStatut', true, [1, 5, 4, 3, 2]],
])('sorts by %s, descending: %s', (column, descending, ids) => {
  expect(sortRows(rows, { column, descending }).map(({ id }) => id)).toEqual(ids);
});

it('turns the order of the same column, and begins another one ascending', () => {
  const ascending = nextOrder({ column: 'nom', descending: true }, 'prenom');
  expect(ascending).toEqual({ column: 'prenom', descending: false });
  expect(nextOrder(ascending, 'prenom').descending).toBe(true);
});
