/*
 * Fetches the amounts per payer and derives the chart, its legend and the percentage from that
 * single answer. Without an answer the amounts count as an empty object, so the derived values
 * need no check of their own.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { DoughnutChart } from '@app/ui/chart/doughnut-chart';
import { ListState } from '@app/ui/list-state/list-state';
import { ExpenseService } from '../../expense/expense-service';
import { payerPoints } from '../../expense/payer-points';

/** Who paid for the member's care. Leaves the page when that cannot be had. */
@Component({
  selector: 'quorvane-my-reimbursements',
  imports: [DoughnutChart, ListState, RouterLink, TranslatePipe],
  templateUrl: './my-reimbursements.html',
  styleUrl: './my-reimbursements.scss',
  host: { class: 'card', '[hidden]': 'load.state() === "failed"' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MyReimbursements {
  /** The figures are asked for once this is there, and anew with each new one. */
  readonly reimbursements = input<object>();

  private readonly expense = inject(ExpenseService);
  /**
   * The input serves only as a trigger, since the request ignores its content. The percentage lies
   * beside the data in the result, so both are packed into one answer here.
   */
  protected readonly load = screenLoad(
    this.reimbursements,
    async () => {
      const result = await this.expense.getAllRefund(null, null);
      if (!result.success) return result;
      return { success: true, data: { amounts: result.data, percent: result.percentRefund } };
    },
    { spinner: false, quiet: true },
  );
  protected readonly percentRefund = computed(() => this.load.answer()?.percent);
  /**
   * One amount above zero is enough; an empty answer or nothing but zeros gives false.
   */
  protected readonly hasRefundGraph = computed(() =>
    Object.values(this.load.answer()?.amounts ?? {}).some((amount: number) => amount > 0),
  );
  protected readonly points = computed(() => payerPoints(this.load.answer()?.amounts ?? {}));
  /**
   * Turns 12.5 into "12,5" on copies, so that points keeps its numbers. Replacing the first dot is
   * enough, as a number has no more than one.
   */
  protected readonly legend = computed(() =>
    this.points().map((point) => ({ ...point, amount: String(point.amount).replace('.', ',') })),
  );
}
