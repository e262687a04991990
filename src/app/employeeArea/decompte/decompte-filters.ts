import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SidePanel } from '@app/shell/side-panel/side-panel';
import type { Period } from '@app/shell/filters/period';
import { PeriodFields } from '@app/shell/filters/period-fields';

/** The period of the statements to bring into view. */
@Component({
  selector: 'quorvane-decompte-filters',
  imports: [PeriodFields, SidePanel, TranslatePipe],
  templateUrl: './decompte-filters.html',
  styleUrl: '../../shell/filters/filters.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DecompteFilters {
  readonly displayHeader = input(false);
  readonly modal = input(false);
  readonly filters = output<Period>();
  /** False when the panel closes itself. */
  readonly showFilterModal = output<boolean>();

  private period: Period = { startAt: '', endAt: '' };

  protected change(days: Partial<Period>): void {
    this.period = { ...this.period, ...days };
  }

  protected applyFilter(): void {
    this.filters.emit(this.period);
    this.closeFiltersModal();
  }

  protected closeFiltersModal(): void {
    this.showFilterModal.emit(false);
  }
}
