/** A decimal number, or a text holding one with a point. */
export type Amount = number | string;

export interface ReimbursementLine {
  /** Empty when the line has no currency of its own. */
  codeMonnaie?: string;
  fraisReel?: Amount;
  remboursementSecu?: Amount;
  remboursementQuorvane?: Amount;
  remboursementAutre?: Amount;
  remboursementCompagnie?: Amount;
  resteACharge?: Amount;
}

/** One reimbursed act, as the gateway sends it. */
export interface PrestationRecord {
  cle: {
    categorie?: string;
    libelleBOlong?: string;
    /** "YYYYMMDD" */
    dateRemboursement?: string;
  };
  prenom?: string;
  /** "YYYY-MM-DD" */
  dateDeSoin?: string;
  ligne: { euro: ReimbursementLine; locale: ReimbursementLine };
  paiement: {
    /** "DD.MM.YYYY" */
    date?: string;
    iban?: string;
    /** "V" for a transfer, "C" for a cheque; anything else was paid to a third party. */
    mode?: string;
    montant?: Amount;
    codeMonnaie?: string;
  };
  decompte: { remboursementQuorvane?: Amount };
  libelleInstance?: string;
  codeInstance?: string;
}

export interface ReimbursementsReply {
  prestations?: PrestationRecord[];
  /** "YYYYMMDD": the date of the reply's last act, which stands in for a missing date of care. */
  cleDernierePrestation?: { dateRemboursement?: string };
}
