/*
 * Checks the title of the exported claims and the cells of their sheet, from raw records to
 * finished lines.
 */
import type { SinisterRecord } from '../sinister-record';
import { sinisterRow } from '../sinister-record';
import { claimsSheet, exportTitle } from './claims-file';

// Date counts months from 0, so 4 is May. The last minute of December, in local time, must not
// slip into the next year.
it.each([
  [new Date(2025, 4, 1), 'Sinistre ABC_202505'],
  [new Date(2025, 11, 31, 23, 59), 'Sinistre ABC_202512'],
])('is called by the month of %s', (today, title) => {
  expect(exportTitle('ABC', today)).toBe(title);
});

it('has the claim’s number as a number, and all else as text', () => {
  const record: SinisterRecord = {
    numSinistre: '0041201',
    dateSinistre: '05/03/2024',
    typeSinistre: 'INCA',
    etat: 'OUVERT',
    nomAssure: '=1+1',
    prenomAssure: 'INES',
    inseeAssure: '2890259350112',
    topPiece: 'O',
    clastArgt: '0071',
    idFirme: '1',
    nomFirme: 'L’Atelier',
  };
  // The two rows differ in topPiece alone: "O" must end as "OUI" and "N" as "NON", in the ninth
  // column.
  const rows = [record, { ...record, topPiece: 'N' }].map(sinisterRow);
  const [[title], titles, first, second] = claimsSheet('Sinistre ABC_202505', rows);

  expect(title).toEqual({ value: 'Sinistre ABC_202505', columnSpan: titles.length });
  expect(first).toEqual([
    '=1+1 INES',
    '=1+1',
    41201,
    '05/03/2024',
    '0071',
    '2890259350112',
    'Incapacité',
    'Ouvert',
    'OUI',
    'L’Atelier',
  ]);
  expect(second[8]).toBe('NON');
});
