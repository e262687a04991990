/*
 * Shows a column's title as a button that changes the table's shared order. A click passes the
 * current order and this column to nextOrder and writes the outcome to the model, from which the
 * arrow and aria-sort follow.
 */
import { ChangeDetectionStrategy, Component, computed, input, model } from '@angular/core';
import { type SortOrder, nextOrder } from './sort-rows';

/**
 * The title of a column that sorts its table.
 *
 *     <th quorvaneSortHeader="nom" [(order)]="order">Nom</th>
 */
@Component({
  // eslint-disable-next-line @angular-eslint/component-selector
  selector: 'th[quorvaneSortHeader]',
  template: `
    <button type="button" (click)="order.set(nextOrder(order(), column()))">
      <ng-content />
      <span class="arrow" [class.down]="order().descending"></span>
    </button>
  `,
  styleUrl: './sort-header.scss',
  host: { scope: 'col', '[attr.aria-sort]': 'direction()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SortHeader {
  readonly column = input.required<string>({ alias: 'quorvaneSortHeader' });
  readonly order = model.required<SortOrder>();

  /**
   * The template reaches only members of the class, so the imported function is held here.
   */
  protected readonly nextOrder = nextOrder;
  protected readonly direction = computed(() => {
    const { column, descending } = this.order();
    // Null removes the attribute from columns that do not sort.
    if (column !== this.column()) return null;
    return descending ? 'descending' : 'ascending';
  });
}
