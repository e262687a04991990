/*
 * Turns a reimbursement held in cents into the nested record that the list route returns. The
 * amounts are told twice, in euros and in the currency of the care, and what the plan paid in
 * euros is repeated for the payment and the statement.
 */
import { frenchDate } from '../../tools/calendar.ts';
import type { Reimbursement } from './reimbursements.ts';

const paymentModes = { transfer: 'V', cheque: 'C', 'third party': 'T' };

/** A reimbursement as the gateway sends it. */
export function prestation(line: Reimbursement) {
  // The rate is what one unit is worth in euros, hence the division: 9200 cents at 1.15 become 80
  // GBP. Each amount is rounded on its own, the remainder being worked out in cents first.
  const amounts = (codeMonnaie: string, rate: number) => {
    const amount = (cents: number) => Number((cents / 100 / rate).toFixed(2));
    return {
      codeMonnaie,
      fraisReel: amount(line.cost),
      remboursementSecu: amount(line.social),
      remboursementQuorvane: amount(line.plan),
      remboursementAutre: 0,
      // Where expatriates read what their plan paid.
      remboursementCompagnie: amount(line.plan),
      resteACharge: amount(line.cost - line.social - line.plan),
    };
  };
  const euro = amounts('EUR', 1);
  return {
    cle: {
      categorie: line.category,
      libelleBOlong: line.label,
      dateRemboursement: line.paidOn.replace(/-/g, ''),
    },
    prenom: line.person.firstname,
    dateDeSoin: line.careDate,
    ligne: {
      euro,
      locale: line.foreign
        ? amounts(line.foreign.currency, line.foreign.rate)
        : { ...euro, codeMonnaie: '' },
    },
    paiement: {
      date: frenchDate(line.paidOn, '.'),
      iban: line.iban,
      mode: paymentModes[line.payment],
      montant: euro.remboursementQuorvane,
      codeMonnaie: 'EUR',
    },
    decompte: { remboursementQuorvane: euro.remboursementQuorvane },
    libelleInstance: line.outcome?.label ?? '',
    codeInstance: line.outcome?.code ?? '',
  };
}
