import { formatDate } from '@app/core/reference/dates';
import { searchable } from '@app/core/reference/texts';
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
  /** As it came too. */
  idDemandeWeb: string | number;
  askForSurvalidation: boolean;
  onGoingAdh: boolean;
  civility: string;
  actions: RowAction[];
  /** All of the row's texts as `searchable`, a line each: a search looks through thousands. */
  searchText: string;
}

const text = (value: Value) => String(value ?? '');

/** Thousands of days at a time: those in the usual form need no calendar. */
function shownDay(value: Value): string {
  const [, year, month, day] = /^(\d{4})-(\d{2})-(\d{2})$/.exec(text(value)) ?? [];
  if (day) return `${day}/${month}/${year}`;
  return value ? formatDate(value as string | number) : '';
}

function readerOf(name: string): (value: Value) => string | boolean {
  if (isDateColumn(name)) return shownDay;
  return name === 'topPortabilite' ? (value) => value === 'O' : text;
}

/** Reads the records of a list, each into a row of the list's own fields. */
export function rowReader({ kind, columns, names = {} }: MovementList) {
  const fields = [...new Set([...columns, ...Object.keys(names)])].map((name) => ({
    name,
    from: names[name] ?? name,
    read: readerOf(name),
  }));

  return (record: MovementRecord): EmployeeMovementRow => {
    const { numSS } = record;
    const [nomFamille, prenom] = [text(record['nomFamille']), text(record['prenom'])];
    const row = {
      // People search for whole names, in either order.
      id: [
        `${nomFamille} ${prenom} ${nomFamille}`,
        numSS,
        record['numAdherent'],
        record['idDemandeWeb'],
      ].join(),
      nomFamille,
      prenom,
      numSS: numSS ?? '',
      idFirme: text(record['idFirme']),
      numAction: text(record['numAction']),
      idDemandeWeb: (record['idDemandeWeb'] as string | number | null | undefined) ?? '',
      askForSurvalidation: record.askForSurvalidation === true,
      onGoingAdh: record.onGoingAdh === true,
      civility: !numSS ? '' : text(numSS).startsWith('1') ? 'M.' : 'Mme',
      actions: rowActions(kind, record),
      searchText: '',
    };
    for (const { name, from, read } of fields) {
      (row as Record<string, unknown>)[name] = read(record[from]);
    }
    const texts = Object.values(row).filter((value) => ['string', 'number'].includes(typeof value));
    row.searchText = searchable(texts.join('\n'));
    return row;
  };
}
