import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { translate } from '@ngx-translate/core';
import type { ReimbursementItem } from '@app/records/store/reimbursement-list';
import { SvgIcon } from '@app/ui/svg-icon/svg-icon';
import { currencySymbol } from './currency-symbol';
import { RefundDetail } from './refund-detail';

/** Some of a month's reimbursed acts, of which one may show its detail. */
@Component({
  selector: 'quorvane-refund-acts',
  imports: [RefundDetail, SvgIcon],
  templateUrl: './refund-acts.html',
  styleUrl: './refund-acts.scss',
  host: {
    '[style.contain-intrinsic-block-size]': '`auto ${70 * acts().length - 1}px`',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RefundActs {
  readonly acts = input.required<ReimbursementItem[]>();
  /** Key of the act that is open. */
  readonly currentAct = input<number | null>(null);
  /** On a narrow screen, whether its detail shows. */
  readonly showDetailModal = input(false);
  readonly toggled = output<number>();
  readonly detailClosed = output();

  // A pipe in every row would make its own of each.
  protected readonly dateOf = translate('employeeArea.refund.date.of');
  protected readonly dateFor = translate('employeeArea.refund.date.for');
  protected readonly symbol = currencySymbol;
}
