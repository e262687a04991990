/*
 * Checks which firm and product remain after a series of choices in the hierarchy.
 */
import type { HierarchyNode } from '@app/records/company/drh-hierarchy';
import { firmOf, productOf, wayToProduct } from './stoppage-entity';

const way = (names: string): HierarchyNode[] =>
  names
    .split(' ')
    .filter(Boolean)
    .map((name) => ({
      idStructure: name,
      libelleStructure: name,
      type: { F: '87', S: '31', P: '88' }[name[0]]!,
    }));

it.each([
  ['F1 P1', 'F1 P1'],
  ['F1 P1 > F1', 'F1 P1'],
  ['F1 P1 > ', 'F1 P1'],
  ['F1 S1 P1 > F1 S1', 'F1 S1 P1'],
  ['F1 S1 P1 > F1 S2', ' '],
  ['F1 P1 > F2', ' '],
  ['F1 P1 > F2 > F1', ' '],
  ['F1 P1 > F2 P2', 'F2 P2'],
  ['F1 P1 > P3', ' P3'],
])('after the choices "%s", firm and product are "%s"', (choices, expected) => {
  // Each choice is applied to the way the former ones left. An empty choice has no levels, so it
  // contradicts nothing and F1 P1 stays.
  const chosen = choices.split(' > ').map(way).reduce(wayToProduct, []);
  const found = [firmOf(chosen).idFirme, productOf(chosen)?.idProduit ?? ''].join(' ');
  // S levels are in neither result, so they are dropped from the expectation.
  expect(found).toBe(expected.replace(/ S\d/, ''));
});
