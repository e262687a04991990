import type { EmployeeMovementRow } from './movement-rows';

/** The badge of a row's status, which comes as a text of the back office's own. */
export function statusLook(row: EmployeeMovementRow): string {
  if (row.askForSurvalidation) return 'badge-warn';
  if (/refus|rejet/i.test(row.statut ?? '')) return 'badge-danger';
  if (row.onGoingAdh && row.numAction === 'A00') return 'idle';
  return '';
}
