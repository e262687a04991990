import { formatDate } from '@app/core/reference/dates';
import { searchable } from '@app/drh/table/list-search';
import { type EmployeeFlags, type RowAction, rowActions } from '../actions/row-actions';
import type { MovementListKind } from './movement-lists';

/** A row as the back office lists it; which fields it has depends on the list. */
export type MovementRecord = Record<string, string | boolean | null>;

export interface EmployeeMovementRow extends EmployeeFlags {
  /** In the list of finished enrolments it is `nom`. */
  nomFamille?: string;
  nom?: string;
  prenom: string;
  numSS: string;
  /** The firm that the employee belongs to. */
  idFirme: string;
  statut?: string;
  /** Last saved step of the online enrolment, "A00" to "A05". */
  numAction?: string;
  idDemandeWeb?: string;
  civility: string;
  actions: RowAction[];
  /** All of the row's texts as `searchable`, a line each: a search looks through thousands. */
  searchText: string;
}

/** Fields that have another name on the screen, by list. */
const shownNames: Partial<Record<MovementListKind, Record<string, string>>> = {
  adhesions: { dateEffetContrat: 'dateEffet', numAdherent: 'idAdherent' },
  adhesionsFinalisees: { nomFamille: 'nom', datePreAdhesion: 'dateStatut' },
  Tous: { status: 'statut', dateFinRegime: 'dateStatut', numAdherent: 'identifiant' },
};

/** Thousands of days at a time: those in the usual form need no calendar. */
function shownDay(value: string | null): string {
  if (!value) return '';
  const [, year, month, day] = /^(\d{4})-(\d{2})-(\d{2})$/.exec(value) ?? [];
  return day ? `${day}/${month}/${year}` : formatDate(value);
}

export function movementRow(list: MovementListKind, record: MovementRecord): EmployeeMovementRow {
  const names = shownNames[list] ?? {};
  const row: Record<string, unknown> = {};
  for (const [field, value] of Object.entries(record)) {
    const name = names[field] ?? field;
    if (/date/i.test(name)) row[name] = shownDay(value as string | null);
    else row[name] = name === 'topPortabilite' ? value === 'O' : value;
  }
  const number = String(record['numSS'] ?? '');
  row['civility'] = number && (number.startsWith('1') ? 'M.' : 'Mme');
  const texts = Object.values(row).filter((value) => typeof value === 'string');
  // People type whole names, in either order.
  const { nomFamille, prenom } = record;
  texts.push([nomFamille, prenom, nomFamille].join(' '));
  row['searchText'] = searchable(texts.join('\n'));
  row['actions'] = rowActions(list, record as EmployeeFlags);
  return row as unknown as EmployeeMovementRow;
}
