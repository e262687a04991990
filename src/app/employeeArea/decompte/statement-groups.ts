/*
 * Gives each record its display date or drops it, then groups the rest by the month of that date.
 */
import { readRecords } from '@app/core/load/read-records';
import { convertDate, transformDateStringTo } from '@app/core/reference/dates';
import { type MonthGroups, groupByMonth, monthOfDisplayDate } from '../months/months';
import type { DatedStatement, StatementRecord } from './statement-record';

/** The statements by month; one without a readable date or a file is left out. */
export function groupStatements(records: StatementRecord[]): MonthGroups<DatedStatement> {
  const dated = readRecords(records, (record) => {
    // "2024-03-05" is parsed as "20240305" and shown as "05/03/2024".
    const date = transformDateStringTo(record.dateDecompte?.replaceAll('-', ''));
    const dateString = convertDate(date, 'DD-MM-YYYY', '/');
    return dateString && record.nomPDF ? { ...record, dateString } : undefined;
  });
  // Dates written year first sort as text in the order of the days, so comparing b with a puts
  // "2024-03-20" before "2024-03-02".
  return groupByMonth(
    dated,
    ({ dateString }) => monthOfDisplayDate(dateString),
    (a, b) => b.dateDecompte.localeCompare(a.dateDecompte),
  );
}
