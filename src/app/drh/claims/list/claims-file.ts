import type { Cell, SheetData } from 'write-excel-file/universal';
import { convertDate } from '@app/core/reference/dates';
import type { SinisterListRow } from '../sinister-record';

interface Column {
  title: string;
  /** In characters. */
  width: number;
  value: (row: SinisterListRow) => Cell;
}

/** The file is in French, whoever reads it. Only the claim's number is no text. */
const columns: Column[] = [
  { title: 'Nom prenom', width: 30, value: ({ nom, prenom }) => `${nom} ${prenom}` },
  { title: 'Nom', width: 15, value: ({ nom }) => nom },
  { title: 'N° Sinistre', width: 30, value: ({ numeroSinistre }) => numeroSinistre },
  { title: "Date d'ouverture", width: 15, value: ({ dateOuverture }) => dateOuverture },
  { title: 'Matricule', width: 15, value: ({ matricule }) => matricule },
  { title: 'Numero insee', width: 15, value: ({ numeroInsee }) => numeroInsee },
  { title: 'Nature', width: 15, value: ({ nature }) => nature },
  { title: 'Statut', width: 30, value: ({ statut }) => statut },
  {
    title: "Justificatif d'attente",
    width: 30,
    value: ({ justificatifEnAttente }) => (justificatifEnAttente ? 'OUI' : 'NON'),
  },
  { title: 'Nom firme', width: 30, value: ({ nomHierarchy }) => nomHierarchy },
];

/** What file and sheet are called, by the company's folder and the month. */
export const exportTitle = (folder: string, today: Date): string =>
  `Sinistre ${folder}_${convertDate(today, 'YYYY-MM-DD', '').slice(0, 6)}`;

export const claimsSheet = (title: string, rows: readonly SinisterListRow[]): SheetData => [
  [{ value: title, columnSpan: columns.length }, ...columns.slice(1).map(() => null)],
  columns.map((column) => column.title),
  ...rows.map((row) => columns.map(({ value }) => value(row))),
];

/** The claims for spreadsheet programs. What writes the file loads with the first one. */
export async function claimsFile(title: string, rows: readonly SinisterListRow[]): Promise<Blob> {
  const { default: writeExcelFile } = await import('write-excel-file/universal');
  return writeExcelFile(claimsSheet(title, rows), { sheet: 'Données', columns }).toBlob();
}
