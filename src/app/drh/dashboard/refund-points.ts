import type { DoughnutPoint } from '@app/ui/chart/doughnut-chart';
import type { RefundStatistics } from './drh-dashboard-service';

/** This company agreed on figures to show in place of its own. */
const agreedFigures: Record<string, Partial<RefundStatistics>> = {
  '000007316': { quorvane: 1062805, securiteSociale: 879526, resteACharge: 239518 },
};

/** The slices of the chart: only who has paid something has one. */
export function refundPoints(companyId: string, statistics: RefundStatistics): DoughnutPoint[] {
  const { quorvane, securiteSociale, resteACharge } = {
    ...statistics,
    ...agreedFigures[companyId],
  };
  return [
    { amount: quorvane, label: 'Quorvane', color: 'var(--brand)' },
    { amount: securiteSociale, label: 'Sécurité sociale', color: 'var(--brand-bright)' },
    { amount: resteACharge, label: 'Reste à charge', color: 'var(--accent)' },
  ].filter(({ amount }) => amount > 0);
}
