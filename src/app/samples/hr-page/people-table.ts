/*
 * Loads the people through `PersonService` and gives them to `tablePages` together with the order
 * of the rows. The rows have been through `readPeople`, so nobody without a `nom` is among them
 * and birth dates are already in the form pages show.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { OrderChoice } from '@app/drh/table/order-choice';
import { SortHeader } from '@app/drh/table/sort-header';
import type { SortOrder } from '@app/drh/table/sort-rows';
import { StylePaginator } from '@app/drh/table/style-paginator';
import { tablePages } from '@app/drh/table/table-pages';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { PersonService } from '../list-page/person-service';

/** The smallest page of the HR space with a table that sorts and turns its pages, to copy. */
@Component({
  selector: 'quorvane-people-table',
  imports: [ListState, OrderChoice, Page, SortHeader, StylePaginator, TranslatePipe],
  templateUrl: './people-table.html',
  styleUrls: ['../../drh/table/list-page.scss', '../../drh/table/table.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PeopleTable {
  private readonly service = inject(PersonService);

  /**
   * The list depends on no parameter, so the first function gives the same value each time.
   */
  protected readonly people = screenLoad(
    () => 'all',
    () => this.service.getAll(),
  );

  /** The names are those of the rows' fields. */
  protected readonly columns = [
    { column: 'nom', title: 'Nom' },
    { column: 'prenom', title: 'Prénom' },
    { column: 'dateNaissance', title: 'Date de naissance' },
  ] as const;
  /**
   * Starts with names from A to Z. `column` has to be one of the names in `columns`.
   */
  protected readonly order = signal<SortOrder>({ column: 'nom', descending: false });
  /**
   * Until there is an answer the rows are an empty list. The last argument is the signal itself,
   * not its present value.
   */
  protected readonly paging = tablePages(
    computed(() => this.people.answer() ?? []),
    this.order,
    this.people.answer,
  );
}
