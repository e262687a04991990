/*
 * Gathers the chosen days into one period and emits it only when the filter is applied, which also
 * closes the panel.
 */
import { ChangeDetectionStrategy, Component, model, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Period } from '@app/ui/filters/period';
import { PeriodFields } from '@app/ui/filters/period-fields';
import { SidePanel } from '@app/ui/side-panel/side-panel';

/** The period of the statements to bring into view. */
@Component({
  selector: 'quorvane-decompte-filters',
  imports: [PeriodFields, SidePanel, TranslatePipe],
  templateUrl: './decompte-filters.html',
  styleUrl: '../../ui/filters/filters.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DecompteFilters {
  /** On a narrow screen, whether the panel is open. */
  readonly modal = model(false);
  readonly filters = output<Period>();

  /**
   * Both days start empty, so a period can go out with only one of them, or with neither.
   */
  private period: Period = { startAt: '', endAt: '' };

  /**
   * Merging keeps the other day when one changes, and the new object leaves a period already
   * emitted as it was.
   */
  protected change(days: Partial<Period>): void {
    this.period = { ...this.period, ...days };
  }

  protected applyFilter(): void {
    this.filters.emit(this.period);
    this.modal.set(false);
  }
}
