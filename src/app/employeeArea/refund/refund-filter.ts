import type { ReimbursementItem } from '@app/records/store/reimbursement-list';
import { type MonthGroups, groupByMonth, monthOfDisplayDate } from '../months/months';

export type RefundCurrency = 'euro' | 'locale';

/** What the filter panel publishes and the month list applies. */
export interface RefundFilter {
  /** "YYYY-MM-DD" or empty, like `endAt`: the period only says which month to bring into view. */
  startAt: string;
  endAt: string;
  /** First names in capitals, as the member's record holds them; none means everybody. */
  beneficiary: string[];
  /** Payments made to a third party instead of the member's own reimbursements. */
  tiersPayant: boolean;
  refundCurrency: RefundCurrency;
}

export function emptyRefundFilter(): RefundFilter {
  return { startAt: '', endAt: '', beneficiary: [], tiersPayant: false, refundCurrency: 'locale' };
}

/** What a filter leaves of a list, by the month in which it was paid and the date of care. */
export function filteredMonths(
  items: ReimbursementItem[],
  { beneficiary = [] }: Partial<RefundFilter>,
): MonthGroups<ReimbursementItem> {
  const isShown = (item: ReimbursementItem) =>
    item.dateRemboursement &&
    (!beneficiary.length || beneficiary.includes(item.beneficiary.toUpperCase()));
  return groupByMonth(
    items.filter(isShown),
    (item) => monthOfDisplayDate(item.dateRemboursement),
    (a, b) => b.timestamp - a.timestamp,
  );
}
