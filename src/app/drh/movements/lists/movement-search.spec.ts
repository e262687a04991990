import { type ListSearch, noSearch } from '@app/drh/table/list-search';
import { movementRow } from './movement-rows';
import { searchRows } from './movement-search';

const rows = [
  { prenom: 'Inès', nomFamille: 'DA COSTA', numSS: '2890259350112', idFirme: '41310' },
  { prenom: 'Yanis', nomFamille: 'GUÉRIN', numSS: '1790259350113', idFirme: '41320' },
  { prenom: 'Awa', nomFamille: 'MERCIER', numSS: '2990259350114', idFirme: '41310' },
].map((record, index) =>
  movementRow('Tous', { ...record, dateFinRegime: ['2024-03-05', null, '2024-03-31'][index] }),
);
const entity = (value: string) => ({ name: 'Paris', value, type: '88' });

it.each<[string, Partial<ListSearch>, string[]]>([
  ['nothing', {}, ['Inès', 'Yanis', 'Awa']],
  ['a part of the name', { term: 'cost' }, ['Inès']],
  ['a name without its accent', { term: 'guerin' }, ['Yanis']],
  ['a whole name', { term: 'da costa inès' }, ['Inès']],
  ['a whole name, first name first', { term: 'Inès Da Costa' }, ['Inès']],
  ['a number without its key', { term: '1790259350113' }, ['Yanis']],
  ['a civility', { term: 'mme' }, ['Inès', 'Awa']],
  ['a level of a firm', { entity: entity('413101') }, ['Inès', 'Awa']],
  ['a level and a name', { entity: entity('413101'), term: 'guérin' }, []],
  ['a first day', { startAt: '2024-03-06' }, ['Awa']],
  ['a last day', { endAt: '2024-03-05' }, ['Inès']],
  [
    'a name or a period',
    { term: 'guérin', startAt: '2024-03-31', endAt: '2024-03-31' },
    ['Yanis', 'Awa'],
  ],
])('finds %s', (_, search, names) => {
  const found = searchRows(rows, { ...noSearch, ...search });
  expect(found.map(({ prenom }) => prenom)).toEqual(names);
});
