/*
 * Runs searches over four rows that the real row reader has made, so the cases cover the search
 * text and shown days that the reader prepares as well as the filter itself.
 */
import { type ListSearch, noSearch } from '@app/drh/table/list-search';
import { movementLists } from './movement-lists';
import { rowReader } from './movement-rows';
import { searchRows } from './movement-search';

const read = rowReader(movementLists.find(({ kind }) => kind === 'Tous')!);
/**
 * The list `Tous` fills its `dateStatut` from `dateFinRegime`, so that is where these days end up.
 * The fourth row gets undefined from the three dates and, like Yanis, lies in no period. Numbers
 * and firms come both as text and as numbers, since the reader must level them.
 */
const rows = [
  { prenom: 'Inès', nomFamille: 'DA  COSTA', numSS: '2890259350112', idFirme: '41310' },
  { prenom: 'Yanis', nomFamille: 'GUÉRIN', numSS: '1790259350113', idFirme: '41320' },
  { prenom: 'Awa-Lou', nomFamille: 'MERCIER', numSS: 2990259350114, idFirme: 41310 },
  { prenom: 'Max', nomFamille: 'ROY', numSS: null, idFirme: null },
].map((record, index) =>
  read({ ...record, dateFinRegime: ['2024-03-05', null, '2024-03-31'][index] }),
);
/**
 * '413101' contains the firm '41310' but not '41320'; Max, who has no firm, is in no entity.
 */
const entity = (value: string) => ({ name: 'Paris', value, type: '88' });

// Term and period widen each other, while the entity narrows both: Yanis matches by name and
// Awa-Lou by day in the last case, but 'guérin' within the firm 41310 finds nobody.
it.each<[string, Partial<ListSearch>, string[]]>([
  ['nothing', {}, ['Inès', 'Yanis', 'Awa-Lou', 'Max']],
  ['a part of the name', { term: 'cost' }, ['Inès']],
  ['a name without its accent', { term: 'guerin' }, ['Yanis']],
  ['a whole name', { term: 'da costa inès' }, ['Inès']],
  ['a whole name, first name first', { term: 'Inès Da Costa' }, ['Inès']],
  ['a name without its hyphen', { term: 'awa lou' }, ['Awa-Lou']],
  ['a number without its key', { term: '1790259350113' }, ['Yanis']],
  ['a civility', { term: 'mme' }, ['Inès', 'Awa-Lou']],
  ['a level of a firm', { entity: entity('413101') }, ['Inès', 'Awa-Lou']],
  ['a level and a name', { entity: entity('413101'), term: 'guérin' }, []],
  ['a first day', { startAt: '2024-03-06' }, ['Awa-Lou']],
  ['a last day', { endAt: '2024-03-05' }, ['Inès']],
  [
    'a name or a period',
    { term: 'guérin', startAt: '2024-03-31', endAt: '2024-03-31' },
    ['Yanis', 'Awa-Lou'],
  ],
])('finds %s', (_, search, names) => {
  const found = searchRows(rows, { ...noSearch, ...search });
  // Compares the order too: a search keeps the rows as they were listed.
  expect(found.map(({ prenom }) => prenom)).toEqual(names);
});
