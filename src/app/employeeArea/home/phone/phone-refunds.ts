import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { currencySymbol } from '../../refund/currency-symbol';
import { RefundService } from '../../refund/refund-service';
import type { LastRefundItem } from '../dashboard/last-refund-item';

/** The newest reimbursements on the phone, under a band in the brand's colour. */
@Component({
  selector: 'quorvane-app-last-refunds',
  imports: [RouterLink, TranslatePipe],
  templateUrl: './phone-refunds.html',
  styleUrl: './phone-refunds.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PhoneRefunds {
  /** Null until they have come, and when they could not be had. */
  readonly owlItems = input.required<readonly LastRefundItem[] | null>();

  protected readonly isLoading = inject(RefundService).isLoadingLast;
  protected readonly symbol = currencySymbol;
}
