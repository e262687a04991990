/*
 * Loads the payments of the chosen period and turns them into points for a doughnut chart. The
 * period is the key of the load, so a new one leads to a new request. What newestAnswer takes from
 * the load feeds graphTotal, which gives either both shares or an empty list.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { DoughnutChart, type DoughnutPoint } from '@app/ui/chart/doughnut-chart';
import { ExpenseService } from './expense-service';
import { GraphCard } from './graph-card';
import { newestAnswer } from './newest-answer';
import type { ComplementaryPaymentStatistics, StatisticsPeriod } from './statistics';

/** Whom the complementary plan paid. The expatriate edition does without. */
@Component({
  selector: 'quorvane-total-graph',
  imports: [DoughnutChart, GraphCard, TranslatePipe],
  templateUrl: './total-graph.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TotalGraph {
  readonly currentPeriod = input.required<StatisticsPeriod>();

  private readonly expense = inject(ExpenseService);
  protected readonly isBenefits = inject(PlatformService).isBenefits();

  protected readonly load = screenLoad(
    this.currentPeriod,
    (period) => this.expense.getStatsQuorvane(period),
    { spinner: false },
  );
  private readonly statistics = newestAnswer(this.load);
  protected readonly points = computed(() => graphTotal(this.statistics()));
}

/** Both shares, or nothing when the plan paid nothing. */
function graphTotal(statistics?: ComplementaryPaymentStatistics): DoughnutPoint[] {
  // The defaults cover a missing answer and a share that is undefined. A null gets past them,
  // fails the comparison below and becomes 0 in the point.
  const { professionelSante = 0, assure = 0 } = statistics ?? {};
  // Shares of 12 and 0 pass and give two points, one with amount 0; two zeros give an empty list.
  if (!(assure > 0 || professionelSante > 0)) return [];
  return [
    {
      amount: professionelSante || 0,
      label: 'employeeArea.expense.legend.mutuelle',
      color: 'var(--brand-bright)',
    },
    {
      amount: assure || 0,
      label: 'employeeArea.expense.legend.tiersPayant',
      color: 'var(--brand)',
    },
  ];
}
