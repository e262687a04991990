import type { ReimbursementItem } from '@app/core/store/reimbursement-list';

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
  return { startAt: '', endAt: '', beneficiary: [], tiersPayant: false, refundCurrency: 'euro' };
}

export function keepBeneficiaries(
  items: ReimbursementItem[],
  names: string[] = [],
): ReimbursementItem[] {
  return names.length
    ? items.filter(({ beneficiary }) => names.includes(beneficiary.toUpperCase()))
    : items;
}
