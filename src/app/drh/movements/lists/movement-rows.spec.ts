/*
 * Checks how a list's columns and `names` turn a back-office record into a row: each case sends
 * one record through its list's reader and compares just the fields that it expects.
 */
import { type MovementListKind, movementLists } from './movement-lists';
import { type MovementRecord, rowReader } from './movement-rows';

const rowOf = (list: MovementListKind, record: MovementRecord) =>
  rowReader(movementLists.find(({ kind }) => kind === list)!)(record);

// A null beside a renamed field proves where the value comes from: `dateEffet` is null, yet the
// row shows the day in `dateEffetContrat`. Noon UTC keeps the timestamp on 5 March in time zones
// from UTC-12 to UTC+11.
it.each<[MovementListKind, MovementRecord, object]>([
  ['adhesions', { dateEffetContrat: '2026-03-05', dateEffet: null }, { dateEffet: '05/03/2026' }],
  [
    'adhesionsFinalisees',
    { nomFamille: 'ROY', nom: null, datePreAdhesion: '2026-03-05', dateStatut: null },
    { nom: 'ROY', dateStatut: '05/03/2026' },
  ],
  [
    'Tous',
    { status: 'Affilié', statut: null, dateFinRegime: Date.UTC(2026, 2, 5, 12), dateStatut: null },
    { statut: 'Affilié', dateStatut: '05/03/2026', topPortabilite: false },
  ],
  ['Radiations', { topPortabilite: 'O' }, { topPortabilite: true, dateFinRegime: '' }],
  ['Tous', { numSS: 1790259350113 }, { numSS: 1790259350113, civility: 'M.' }],
  ['Tous', { idDemandeWeb: 4120077 }, { idDemandeWeb: 4120077 }],
  ['Tous', { numSS: null, nomFamille: null }, { numSS: '', nomFamille: '', civility: '' }],
])('in %s, reads %j as %j', (list, record, row) => {
  expect(rowOf(list, record)).toMatchObject(row);
});
