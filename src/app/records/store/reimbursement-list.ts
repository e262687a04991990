import type { ServiceSuccess } from '@app/core/http/service-result';

/** One reimbursement as the screens show it, amounts already written in the French manner. */
export interface ReimbursementItem {
  key: number;
  /** Act category pictogram: the text of one SVG element. */
  picto: string;
  name: string;
  fullname: string;
  beneficiary: string;
  /** Date of care, "DD/MM/YYYY". */
  dateString: string;
  timestamp: number;
  amount: string;
  currency: string;
  details: {
    secu: string;
    quorvane: { formattedValue: string | number; value: number };
    resteACharge: string;
    autre: string;
    compagnie: string | number;
    instanceLabel: string;
    instanceRefused: boolean;
  };
  transaction: { iban: string; date: string; mode: string; amount: string; currency: string };
  /** "DD/MM/YYYY", empty when the gateway gives none. */
  dateRemboursement: string;
}

export type ReimbursementList = ServiceSuccess<ReimbursementItem[]>;
