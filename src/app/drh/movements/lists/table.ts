import {
  ChangeDetectionStrategy,
  Component,
  computed,
  input,
  linkedSignal,
  output,
  untracked,
} from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { openOnce } from '@app/drh/table/open-once';
import { OrderChoice } from '@app/drh/table/order-choice';
import { SortHeader } from '@app/drh/table/sort-header';
import type { SortOrder } from '@app/drh/table/sort-rows';
import { StylePaginator } from '@app/drh/table/style-paginator';
import { tablePages } from '@app/drh/table/table-pages';
import type { ActionId } from '../actions/row-actions';
import { RowMenu } from '../actions/row-menu';
import type { EmployeeMovementRow } from './movement-rows';
import { statusLook } from './status-look';

export interface TableColumnDef {
  /** The row's field, which names the column's title as well. */
  def: string;
  /** Sorts the table at first. */
  sort?: boolean;
}

const unsortable = ['statut', 'topPortabilite'];
const nameColumns = ['nomFamille', 'nom', 'prenom'];

/** A list of movements: narrowed by status, sorted, ten rows a page. A row opens the employee's sheet. */
@Component({
  selector: 'quorvane-table',
  imports: [OrderChoice, RouterLink, RowMenu, SortHeader, StylePaginator, TranslatePipe],
  templateUrl: './table.html',
  styleUrls: ['../../table/table.scss', './table.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Table {
  readonly source = input.required<EmployeeMovementRow[]>();
  readonly columnsData = input.required<readonly TableColumnDef[]>();
  /** What the rows answer: another question starts with its status, or with every one, on the first page. */
  readonly question = input.required<{ status?: string }>();
  /** Address of the sheets, which a row's social-security number completes. */
  readonly actionRow = input.required<string>();
  /** A sheet is opened in a tab of its own, where another company may be open by then. */
  readonly company = input<string>();
  /** What was chosen in a row's menu. */
  readonly action = output<{ id: ActionId; row: EmployeeMovementRow }>();

  protected readonly order = linkedSignal<SortOrder>(() => {
    const columns = this.columnsData();
    return { column: (columns.find(({ sort }) => sort) ?? columns[0]).def, descending: false };
  });
  /** One that the back office words otherwise asks for nothing. */
  protected readonly status = linkedSignal(() => {
    const { status = '' } = this.question();
    return untracked(this.source).some(({ statut }) => statut === status) ? status : '';
  });
  /** The one in view is among them when nobody has it any more: others' rows are no answer to it. */
  protected readonly statuses = computed(() => [
    ...new Set([...this.source().map(({ statut }) => statut), this.status()].filter(Boolean)),
  ]);
  /** Of the status in view. */
  readonly rows = computed(() => {
    const status = this.status();
    return status ? this.source().filter(({ statut }) => statut === status) : this.source();
  });
  protected readonly paging = tablePages(
    this.rows,
    this.order,
    computed(() => ({ question: this.question(), status: this.status() })),
  );

  /** What a phone offers in place of the columns' titles. */
  protected readonly sortable = computed(() =>
    this.columnsData()
      .filter(({ def }) => this.isSortable(def))
      .map(({ def: column }) => ({ column, title: `drh.table.${column}` })),
  );
  protected readonly placeholder = ' ........... ';
  protected readonly openOnce = openOnce();
  protected readonly statusLook = statusLook;

  protected isSortable(column: string): boolean {
    return !unsortable.includes(column);
  }

  /** Where the cell stands on a phone's card. */
  protected cellClass(column: string): string {
    if (nameColumns.includes(column)) return 'name';
    return column === 'statut' ? 'state' : '';
  }

  protected valueOf(row: EmployeeMovementRow, column: string): unknown {
    return row[column as keyof EmployeeMovementRow];
  }
}
