import type { ServiceSuccess } from '@app/core/http/service-result';

/**
 * One reimbursement as the screens show it, amounts already written in the French manner. What has a `get` is made
 * when it is read, so that a copy (`{ ...item }`) lacks it: only of a class do the types say so.
 */
export declare class ReimbursementItem {
  key: number;
  /** Act category pictogram: the text of one SVG element. */
  get picto(): string;
  get name(): string;
  get fullname(): string;
  get beneficiary(): string;
  /** Date of care, "DD/MM/YYYY". */
  get dateString(): string;
  timestamp: number;
  get amount(): string;
  currency: string;
  get details(): {
    secu: string;
    quorvane: { formattedValue: string | number; value: number };
    resteACharge: string;
    autre: string;
    compagnie: string | number;
    instanceLabel: string;
    instanceRefused: boolean;
  };
  get transaction(): { iban: string; date: string; mode: string; amount: string; currency: string };
  /** "DD/MM/YYYY", empty when the gateway gives none. */
  dateRemboursement: string;
}

export type ReimbursementList = ServiceSuccess<ReimbursementItem[]>;
