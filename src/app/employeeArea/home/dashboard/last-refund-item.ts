import type { ReimbursementItem } from '@app/records/store/reimbursement-list';

/** One line of the newest reimbursements. */
export interface LastRefundItem {
  key: number;
  name: string;
  beneficiary: string;
  /** Date of care, "DD/MM/YYYY". */
  date: string;
  /** SVG markup */
  picto: string;
  currency: string;
  /** What the plan paid; the number 0 when it paid nothing. */
  montantQuorvan: string | number;
}

/** The three newest by date of care; those of one day stay in their order. */
export function lastRefunds(reimbursements: readonly ReimbursementItem[]): LastRefundItem[] {
  return [...reimbursements]
    .sort((one, other) => other.timestamp - one.timestamp)
    .slice(0, 3)
    .map(({ key, name, beneficiary, dateString, picto, currency, details }) => ({
      key,
      name,
      beneficiary,
      date: dateString,
      picto,
      currency,
      montantQuorvan: details.quorvane.formattedValue,
    }));
}
