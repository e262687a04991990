import type { DoughnutPoint } from '@app/ui/chart/doughnut-chart';
import type { RefundStatistics } from './statistics';

type Payer = Exclude<keyof RefundStatistics, 'montantTotal'>;

const colors: Record<Payer, string> = {
  securiteSociale: 'var(--brand-bright)',
  quorvane: 'var(--brand)',
  autreComplementaire: 'var(--brand-soft)',
  resteACharge: 'var(--accent)',
};

/** The slices of a ring that shows who paid, in the order of `payers`; who paid nothing has none. */
export function payerPoints(
  amounts: RefundStatistics,
  payers: readonly Payer[] = Object.keys(colors) as Payer[],
): DoughnutPoint[] {
  return payers.flatMap((payer) => {
    const amount = amounts[payer] ?? 0;
    const label = `employeeArea.expense.legend.${payer}`;
    return amount > 0 ? [{ amount, label, color: colors[payer] }] : [];
  });
}
