import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { selectUser } from '@app/core/store/user-slice';
import { RefundFilters } from './refund-filters';
import { RefundList } from './refund-list';

/** `/mon-espace/mes-remboursements` */
@Component({
  selector: 'quorvane-refund',
  imports: [RefundFilters, RefundList, TranslatePipe],
  templateUrl: './refund.html',
  styleUrl: './filtered-page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Refund {
  private readonly userState = inject(Store).selectSignal(selectUser);
  private readonly platform = inject(PlatformService);

  protected readonly isAppMobile = this.platform.isAppMobile();
  protected readonly isBenefits = this.platform.isBenefits();
  protected readonly inseeNumber = computed(() => this.userState().user?.user.inseeNumber);
  protected readonly showFilterModal = signal(false);

  protected openFiltersModal(): void {
    this.showFilterModal.set(true);
  }

  protected handleShowFiltersModal(isShown: boolean): void {
    this.showFilterModal.set(isShown);
  }
}
