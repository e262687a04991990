import { ChangeDetectionStrategy, Component, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Observable } from 'rxjs';
import { PlatformService } from '@app/core/platform/platform-service';
import { DoughnutChart, type DoughnutPoint } from '@app/shell/chart/doughnut-chart';
import { ExpenseService } from './expense-service';
import { GraphCard } from './graph-card';
import type { ComplementaryPaymentStatistics, StatisticsPeriod } from './statistics';
import { StatisticsLoad } from './statistics-load';

/** Whom the complementary plan paid. The expatriate edition does without. */
@Component({
  selector: 'quorvane-total-graph',
  imports: [DoughnutChart, GraphCard, TranslatePipe],
  templateUrl: './total-graph.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TotalGraph {
  readonly currentPeriod = input.required<StatisticsPeriod>();
  readonly reloadGraph = input.required<Observable<StatisticsPeriod>>();

  private readonly expense = inject(ExpenseService);
  protected readonly isBenefits = inject(PlatformService).isBenefits();
  protected readonly hasTotalGraph = signal(false);
  protected readonly points = signal<DoughnutPoint[]>([]);

  protected readonly load = new StatisticsLoad(
    this,
    (period) => this.expense.getStatsQuorvane(period),
    ({ data }) => this.graphTotal(data),
  );

  refreshStatsQuorvane(): void {
    this.load.refresh();
  }

  graphTotal({ professionelSante, assure }: ComplementaryPaymentStatistics): void {
    this.hasTotalGraph.set(assure > 0 || professionelSante > 0);
    this.points.set([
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
    ]);
  }
}
