import { formatDate } from '@app/core/reference/dates';
import { searchable } from '@app/drh/table/list-search';
import { isDateColumn } from '@app/drh/table/sort-rows';
import { type MovementFlags, type RowAction, rowActions } from '../actions/row-actions';
import type { MovementList } from './movement-lists';

type Value = string | number | boolean | null | undefined;

/** A row as the back office lists it. Fields may be missing, and there may be those of other lists. */
export type MovementRecord = Record<string, Value> & MovementFlags;

/** Beside these fields, a row has those of its list's columns. */
export interface EmployeeMovementRow {
  /** Whose row it is, also when the list is read again. */
  id: string;
  nomFamille: string;
  prenom: string;
  /** As it came, which is how it travels on; empty for employees without one. */
  numSS: string | number;
  /** The firm that the employee belongs to. */
  idFirme: string;
  statut?: string;
  /** Last saved step of the online enrolment, "A00" to "A05". */
  numAction: string;
  idDemandeWeb: string;
  topPortabilite: boolean;
  askForSurvalidation: boolean;
  onGoingAdh: boolean;
  civility: string;
  actions: RowAction[];
  /** All of the row's texts as `searchable`, a line each: a search looks through thousands. */
  searchText: string;
}

/** Fields that every list has. */
const common = ['nomFamille', 'prenom', 'numAdherent', 'idFirme', 'numAction', 'idDemandeWeb'];

const text = (value: Value) => String(value ?? '');

/** Thousands of days at a time: those in the usual form need no calendar. */
function shownDay(value: Value): string {
  const [, year, month, day] = /^(\d{4})-(\d{2})-(\d{2})$/.exec(text(value)) ?? [];
  if (day) return `${day}/${month}/${year}`;
  return value ? formatDate(value as string | number) : '';
}

/** Reads the records of a list, each into a row of the list's own fields. */
export function rowReader({ kind, columns, names = {} }: MovementList) {
  const fields = [...new Set([...common, ...columns, ...Object.keys(names)])]
    .filter((name) => name !== 'topPortabilite')
    .map((name) => ({
      name,
      from: names[name] ?? name,
      read: isDateColumn(name) ? shownDay : text,
    }));

  return (record: MovementRecord): EmployeeMovementRow => {
    const texts = Object.fromEntries(
      fields.map(({ name, from, read }) => [name, read(record[from])]),
    ) as Record<'nomFamille' | 'prenom' | 'idFirme' | 'numAction' | 'idDemandeWeb', string>;
    const { nomFamille, prenom, idDemandeWeb } = texts;
    const numSS = record.numSS ?? '';
    const civility = !numSS ? '' : text(numSS).startsWith('1') ? 'M.' : 'Mme';
    // People type whole names, in either order.
    const wholeName = [nomFamille, prenom, nomFamille].join(' ');
    return {
      ...texts,
      id: [numSS, idDemandeWeb, wholeName].join(),
      numSS,
      topPortabilite: record['topPortabilite'] === 'O',
      askForSurvalidation: record.askForSurvalidation === true,
      onGoingAdh: record.onGoingAdh === true,
      civility,
      actions: rowActions(kind, record),
      searchText: searchable([...Object.values(texts), numSS, civility, wholeName].join('\n')),
    };
  };
}
