import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { Observable } from 'rxjs';
import { DoughnutChart, type DoughnutPoint } from '@app/shell/chart/doughnut-chart';
import { ExpenseService } from './expense-service';
import { GraphCard } from './graph-card';
import { GraphFilter } from './graph-filter';
import type { RefundStatistics, StatisticsPeriod } from './statistics';
import { StatisticsLoad } from './statistics-load';

/** Who paid for the member's care. */
@Component({
  selector: 'quorvane-refund-graph',
  imports: [DoughnutChart, GraphCard, GraphFilter, TranslatePipe],
  templateUrl: './refund-graph.html',
  styleUrl: './graph.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RefundGraph {
  readonly currentPeriod = input.required<StatisticsPeriod>();
  readonly reloadGraph = input.required<Observable<StatisticsPeriod>>();

  private readonly expense = inject(ExpenseService);
  private readonly translate = inject(TranslateService);
  protected readonly currentActFamily = signal('all');
  protected readonly actFamilyList = computed(() => [
    { id: 'all', name: this.translate.instant('employeeArea.expense.filter.all') },
    ...this.expense.getActFamilyList(),
  ]);
  protected readonly percentRefund = signal(100);
  protected readonly hasRefundGraph = signal(false);
  protected readonly points = signal<DoughnutPoint[]>([]);

  protected readonly load = new StatisticsLoad(
    this,
    (period) => this.expense.getAllRefund(this.currentActFamily(), period),
    ({ data, percentRefund }) => {
      this.percentRefund.set(percentRefund);
      this.graphRefund(data);
    },
  );

  chooseActFamily(id: string): void {
    this.currentActFamily.set(id);
    this.refreshRefundStats();
  }

  refreshRefundStats(): void {
    this.load.refresh();
  }

  graphRefund(statistics: RefundStatistics): void {
    const {
      montantTotal = 0,
      autreComplementaire = 0,
      securiteSociale = 0,
      quorvane = 0,
      resteACharge = 0,
    } = statistics;
    const slices: [amount: number, label: string, color: string][] = [
      [autreComplementaire, 'autreComplementaire', 'var(--brand-soft)'],
      [securiteSociale, 'securiteSociale', 'var(--brand-bright)'],
      [quorvane, 'quorvane', 'var(--brand)'],
      [resteACharge, 'resteACharge', 'var(--accent)'],
    ];
    const points = slices
      .filter(([amount]) => amount > 0)
      .map(([amount, label, color]) => ({
        amount,
        label: `employeeArea.expense.legend.${label}`,
        color,
      }));
    this.hasRefundGraph.set(montantTotal > 0 || points.length > 0);
    this.points.set(points);
  }
}
