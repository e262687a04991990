/*
 * Street lines are split into number and street, then joined again, which may tidy the line.
 */
import { joinStreetLine, splitStreetLine } from './street-line';

// One capital letter standing right behind the digits belongs to the number, as in 14B; "bis" goes
// to the street. A comma is not restored.
it.each([
  ['12 RUE DE LA PAIX', '12', 'RUE DE LA PAIX', '12 RUE DE LA PAIX'],
  ['1, rue du 11 novembre', '1', 'rue du 11 novembre', '1 rue du 11 novembre'],
  ['1 , rue du 1er mai', '1', 'rue du 1er mai', '1 rue du 1er mai'],
  ['12bis RUE X', '12', 'bis RUE X', '12 bis RUE X'],
  ['14B RUE X', '14B', 'RUE X', '14B RUE X'],
  ['12 12 RUE X', '12', '12 RUE X', '12 12 RUE X'],
  [' RUE DU 8 MAI', '', 'RUE DU 8 MAI', 'RUE DU 8 MAI'],
  ['12', '12', '', '12'],
  [null, '', '', ''],
])('"%s" is number "%s" in "%s", and goes back as "%s"', (line, number, street, joined) => {
  const parts = splitStreetLine(line);
  expect(parts).toEqual({ number, street });
  expect(joinStreetLine(parts)).toBe(joined);
});
