/*
 * Shows as a ring who bore the costs, for one family of acts or for all of them, together with the
 * share paid back. The family chosen here and the period from the parent feed `load`; a change of
 * either asks ExpenseService again. The amounts and the percentage travel as one answer, so they
 * cannot come from different requests. `newestAnswer` keeps the last good one, and `payerPoints`
 * makes the slices from it.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { DoughnutChart } from '@app/ui/chart/doughnut-chart';
import { ExpenseService } from './expense-service';
import { GraphCard } from './graph-card';
import { GraphFilter } from './graph-filter';
import { newestAnswer } from './newest-answer';
import { payerPoints } from './payer-points';
import type { StatisticsPeriod } from './statistics';

/** The small slices have the large ones between them, and their figures room. */
const payers = ['autreComplementaire', 'securiteSociale', 'quorvane', 'resteACharge'] as const;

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

  private readonly expense = inject(ExpenseService);
  private readonly translate = inject(TranslateService);
  /**
   * The id "all" is the one that `getAllRefund` leaves out of its request.
   */
  protected readonly currentActFamily = signal('all');
  protected readonly actFamilyList = computed(() => [
    { id: 'all', name: this.translate.instant('employeeArea.expense.filter.all') },
    ...this.expense.getActFamilyList(),
  ]);

  protected readonly load = screenLoad(
    () => ({ actFamily: this.currentActFamily(), period: this.currentPeriod() }),
    async ({ actFamily, period }) => {
      const result = await this.expense.getAllRefund(actFamily, period);
      // A failure goes on unchanged. On success the percentage moves into `data`, since only that
      // part reaches `statistics`.
      if (!result.success) return result;
      const { data: amounts, percentRefund } = result;
      return { success: true, data: { amounts, percentRefund } };
    },
    { spinner: false },
  );
  protected readonly statistics = newestAnswer(this.load);
  /**
   * Before the first answer the empty record gives no slices. Later `payers` sets their order
   * around the ring, whatever the order of the amounts in the answer.
   */
  protected readonly points = computed(() => payerPoints(this.statistics()?.amounts ?? {}, payers));

  protected chooseActFamily(id: string): void {
    this.currentActFamily.set(id);
  }
}
