import { searchable } from '@app/core/reference/texts';
import type { ListSearch } from '@app/drh/table/list-search';
import { dayKey, isDateColumn } from '@app/drh/table/sort-rows';
import type { EmployeeMovementRow } from './movement-rows';

/** The rows of the entity in which a text holds the term, or a day lies in the period. */
export function searchRows(
  rows: EmployeeMovementRow[],
  { term, startAt, endAt, entity }: ListSearch,
): EmployeeMovementRow[] {
  // The identifier of a level begins with its firm's.
  const ofEntity = entity
    ? rows.filter(({ idFirme }) => idFirme && entity.value.includes(idFirme))
    : rows;
  const word = searchable(term);
  const hasPeriod = !!(startAt || endAt);
  if (!word && !hasPeriod) return ofEntity;

  const isInPeriod = (text: string) => {
    const day = dayKey(text);
    return !!day && day >= startAt && (!endAt || day <= endAt);
  };
  const days = Object.keys(rows[0] ?? {}).filter(isDateColumn) as (keyof EmployeeMovementRow)[];
  const hasDayInPeriod = (row: EmployeeMovementRow) =>
    days.some((field) => isInPeriod(row[field] as string));
  return ofEntity.filter(
    (row) => (word && row.searchText.includes(word)) || (hasPeriod && hasDayInPeriod(row)),
  );
}
