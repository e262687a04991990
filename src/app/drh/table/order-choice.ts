import { ChangeDetectionStrategy, Component, computed, input, model } from '@angular/core';
import { TranslatePipe, translate } from '@ngx-translate/core';
import type { SortOrder } from './sort-rows';

/**
 * Sorts a table on a phone, where its columns' titles are out of sight.
 *
 *     <select quorvaneOrderChoice [columns]="sortable" [(order)]="order"></select>
 */
@Component({
  // eslint-disable-next-line @angular-eslint/component-selector
  selector: 'select[quorvaneOrderChoice]',
  imports: [TranslatePipe],
  template: `
    @for (choice of orders(); track $index) {
      <option
        [selected]="choice.column === order().column && choice.descending === order().descending"
      >
        {{ choice.descending ? '↓' : '↑' }} {{ choice.title | translate }}
      </option>
    }
  `,
  host: {
    '[attr.aria-label]': 'label()',
    '(change)': 'choose($any($event.target).selectedIndex)',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OrderChoice {
  /** The columns that sort, with the translation keys of their titles. */
  readonly columns = input.required<readonly { column: string; title: string }[]>();
  readonly order = model.required<SortOrder>();

  protected readonly label = translate('drh.table.sort');
  protected readonly orders = computed(() =>
    this.columns().flatMap((column) => [
      { ...column, descending: false },
      { ...column, descending: true },
    ]),
  );

  protected choose(index: number): void {
    const { column, descending } = this.orders()[index];
    this.order.set({ column, descending });
  }
}
