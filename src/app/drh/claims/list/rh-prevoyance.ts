/*
 * Lists the claims of an entity and lets the user search, sort and export them. A typed term, a
 * period or a picked entity waits in the form and in hierarchyTree until search() copies them into
 * activeFilter. The entity in that filter decides which list is loaded; the term and the days then
 * narrow the loaded rows in found, which both the table and the export start from.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  computed,
  inject,
  input,
  linkedSignal,
  signal,
  viewChild,
} from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { toServiceResult } from '@app/core/http/service-result';
import { oneAtATime } from '@app/core/load/one-at-a-time';
import { screenLoad } from '@app/core/load/screen-load';
import { SaveFile } from '@app/core/platform/save-file';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { formatDate } from '@app/core/reference/dates';
import { HierarchyFilter } from '@app/drh/hierarchy/hierarchy-filter';
import { HierarchyTree } from '@app/drh/hierarchy/hierarchy-tree';
import { listSearchForm, noSearch, readSearch } from '@app/drh/table/list-search';
import { SearchBar } from '@app/drh/table/search-bar';
import type { SortOrder } from '@app/drh/table/sort-rows';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { claimsAccess } from '../claims-access';
import { DrhSinisterService } from '../drh-sinister-service';
import { searchClaims } from './claim-search';
import { claimsFile, exportTitle } from './claims-file';
import { SinistreTable } from './sinistre-table';

/** `/mon-espace-drh/prevoyance`: the disability and death claims of the company. */
@Component({
  selector: 'quorvane-rh-prevoyance',
  imports: [
    HierarchyFilter,
    HierarchyTree,
    ListState,
    Page,
    RouterLink,
    SearchBar,
    SinistreTable,
    TranslatePipe,
  ],
  templateUrl: './rh-prevoyance.html',
  styleUrl: '../../table/list-page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RhPrevoyance {
  /** The column that the address puts first. */
  readonly sort = input<string>();

  private readonly service = inject(DrhSinisterService);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly files = inject(SaveFile);
  private readonly document = inject(DOCUMENT);
  /**
   * Read once, while the page is built. Without this right the load below gets undefined for a
   * level, whereas an entity that has no value gives an empty text.
   */
  private readonly isAllowed = claimsAccess();

  /** The way to the entity that the next search is about. */
  private readonly hierarchyTree = signal(this.hierarchies.getInitialHierarchyTree());
  /**
   * The last step of the way is the entity itself.
   */
  protected readonly entity = computed(() => this.hierarchyTree().at(-1)?.name ?? '');

  protected readonly form = listSearchForm();
  protected readonly searchActived = signal(false);
  /**
   * Starts with the very object that hierarchyTree holds, so that search() sees no change of
   * entity until one is picked. The signal above has to be set up first.
   */
  protected readonly activeFilter = signal({ ...noSearch, hierarchyTree: this.hierarchyTree() });
  protected readonly filterByHierarchy = signal(false);

  /** Only another entity needs another list. */
  protected readonly sinisters = screenLoad(
    () => (this.isAllowed ? (this.activeFilter().hierarchyTree.at(-1)?.value ?? '') : undefined),
    (level) => this.service.getList(level),
    { fresh: true },
  );
  /**
   * Hands on a missing answer as it is, so that a list still to come stays apart from one in which
   * nothing matches.
   */
  protected readonly found = computed(() => {
    const rows = this.sinisters.answer();
    return rows && searchClaims(rows, this.activeFilter());
  });

  /** Stays while the claims of another entity are on their way. */
  protected readonly order = linkedSignal<SortOrder>(() => ({
    column: this.sort() ?? 'dateOuverture',
    descending: true,
  }));
  private readonly table = viewChild(SinistreTable);
  /**
   * Follows the table and not found: once a kind is chosen there, the table takes its rows from
   * all claims of the entity. Undefined while the template shows no table.
   */
  protected readonly count = computed(() => this.table()?.rows().length);
  /** The lists in the columns' titles choose from the claims of any day. */
  protected readonly period = computed(() =>
    this.table()?.kind() ? noSearch : this.activeFilter(),
  );

  protected readonly formatDate = formatDate;

  protected search(): void {
    const { term } = this.form.controls;
    // The field then shows the term in capitals. This comes before readSearch(), which reads the
    // same form.
    term.setValue(term.value?.toUpperCase() ?? '');
    this.searchActived.set(true);
    // Compares objects, not contents, and has to do so before activeFilter takes the new tree;
    // afterwards the two would be the same and the flag would stay as it was.
    if (this.activeFilter().hierarchyTree !== this.hierarchyTree())
      this.filterByHierarchy.set(true);
    // Always a new object, so found gives a new array even when the same search is repeated, and
    // that array clears the kinds chosen in the table.
    this.activeFilter.set({ ...readSearch(this.form), hierarchyTree: this.hierarchyTree() });
  }

  /** The choice holds for this list alone: other pages go on with the company. */
  protected changeEntity(): void {
    this.searchActived.set(false);
    // Read before the shared service is started afresh. The choice then waits: the list on screen
    // changes only when search() passes this tree on.
    this.hierarchyTree.set(this.hierarchies.getHierarchyTree());
    this.hierarchies.initHierarchyFilter();
  }

  /** What the search found, whichever kinds and order the table shows. */
  protected readonly exportList = oneAtATime(async () => {
    const folder = this.hierarchies.getCurrentHierarchy()?.repertoireHierarchie ?? '';
    // One title serves as the sheet's heading and as the file's name: folder "ABC" in May 2025
    // gives "Sinistre ABC_202505.xlsx".
    const title = exportTitle(folder, new Date());
    // Without a list the sheet has just its title and column headings. A result that isDone()
    // turns down is not saved.
    const file = await this.loader.withLoader(() =>
      toServiceResult(claimsFile(title, this.found() ?? [])),
    );
    if (this.errors.isDone(file)) await this.files.save(file.data, `${title}.xlsx`);
  });

  /**
   * The signals live in memory, so a reload starts them all anew; what the address holds, such as
   * the sorted column, stays.
   */
  protected reset(): void {
    this.document.location.reload();
  }
}
