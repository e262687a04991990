import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { SvgIcon } from '@app/ui/svg-icon/svg-icon';
import { currencySymbol } from '../../refund/currency-symbol';
import type { LastRefundItem } from './last-refund-item';

/** The newest reimbursements, at a glance. */
@Component({
  selector: 'quorvane-last-refunds',
  imports: [RouterLink, SvgIcon, TranslatePipe],
  templateUrl: './last-refunds.html',
  styleUrl: './last-refunds.scss',
  host: { class: 'card' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LastRefunds {
  /** Nothing while they are on their way: the card keeps their room. */
  readonly owlItems = input<readonly LastRefundItem[] | null>();

  protected readonly symbol = currencySymbol;
}
