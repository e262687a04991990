/*
 * Joins the filter panel and the list on one page and words the legend above them. The chosen
 * filter does not pass through this component: the panel publishes it on `RefundService`, and the
 * list listens there.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { selectMember } from '@app/records/store/user-slice';
import { Page } from '@app/ui/page/page';
import { RefundFilters } from './refund-filters';
import { RefundList } from './refund-list';

/** `/mon-espace/mes-remboursements` */
@Component({
  selector: 'quorvane-refund',
  imports: [Page, RefundFilters, RefundList, TranslatePipe],
  templateUrl: './refund.html',
  styleUrl: '../../ui/filters/filtered-page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Refund {
  private readonly entry = inject(Store).selectSignal(selectMember);
  private readonly platform = inject(PlatformService);
  private readonly translate = inject(TranslateService);

  /** Whose reimbursements these are; expatriates have no social-security number to name. */
  protected readonly legend = computed(() => {
    // Leaves before the member's record is read, so no number can reach the legend of an
    // expatriate.
    if (this.platform.isBenefits()) return '';
    // The sentence is stored in two halves, and the number goes between them.
    const [before, after] = ['legend1', 'legend2'].map((key) =>
      this.translate.instant(`employeeArea.refund.${key}`),
    );
    return `${before} ${this.entry()?.user.inseeNumber} ${after}`;
  });
  protected readonly isFiltering = signal(false);
}
