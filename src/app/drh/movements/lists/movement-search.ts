import { dayKey, isDateColumn } from '@app/drh/table/sort-rows';
import type { HierarchyPathEntry } from '@app/drh/session/drh-hierarchy';
import type { EmployeeMovementRow } from './movement-rows';

/** What the HR manager looks for; empty where nothing was given. */
export interface MovementSearch {
  term: string;
  /** Days as "YYYY-MM-DD"; one of them alone leaves the other side open. */
  startAt: string;
  endAt: string;
  /** A level of the company's structure. */
  entity: HierarchyPathEntry | null;
}

export const noSearch: MovementSearch = { term: '', startAt: '', endAt: '', entity: null };

/** The rows of the entity in which a text holds the term, or a day lies in the period. */
export function searchRows(
  rows: EmployeeMovementRow[],
  { term, startAt, endAt, entity }: MovementSearch,
): EmployeeMovementRow[] {
  // The identifier of a level begins with its firm's.
  const ofEntity = entity ? rows.filter(({ idFirme }) => entity.value.includes(idFirme)) : rows;
  const word = term.toLowerCase();
  const hasPeriod = !!(startAt || endAt);
  if (!word && !hasPeriod) return ofEntity;

  const isInPeriod = (text: string) => {
    const day = dayKey(text);
    return !!day && day >= startAt && (!endAt || day <= endAt);
  };
  const hasDayInPeriod = (row: EmployeeMovementRow) =>
    Object.entries(row).some(([field, value]) => isDateColumn(field) && isInPeriod(value));
  return ofEntity.filter(
    (row) => (word && row.searchText.includes(word)) || (hasPeriod && hasDayInPeriod(row)),
  );
}
