/** An entry of a list to choose from, named in the current language. */
export interface Choice {
  id: string;
  name: string;
}

/** A family of acts, such as dental care. */
export type ActFamily = Choice;

/** A period as the back office knows it, which alone decides its dates. */
export type StatisticsPeriod = Choice;

/** Who paid, in euros to the cent. An amount that the answer lacks is absent. */
export interface RefundStatistics {
  montantTotal?: number;
  securiteSociale?: number;
  quorvane?: number;
  autreComplementaire?: number;
  resteACharge?: number;
}

/** What the money was spent on, in whole euros. */
export interface ActStatistics {
  montantTotal: number;
  /** By the id of the act family. */
  depensesParActes: Record<string, number>;
}

/** Whom the complementary plan paid, in whole euros. */
export interface ComplementaryPaymentStatistics {
  assure: number;
  professionelSante: number;
}
