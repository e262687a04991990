import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type OnChanges,
  type OnInit,
  type TemplateRef,
  computed,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { EMPTY, Subject, defer, map, switchMap } from 'rxjs';
import type { ServiceResult } from '@app/core/http/service-result';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import {
  type HierarchyNode,
  type HierarchyPathEntry,
  firmIdOf,
  firmType,
  lowestType,
} from '@app/records/company/drh-hierarchy';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DialogService, type OpenDialog } from '@app/ui/dialog/dialog-service';
import { type ColumnChoice, HierarchyColumns } from './hierarchy-columns';
import { HierarchyTree } from './hierarchy-tree';

/**
 * A button that opens the company's structure, to choose the level that a page or a block is about.
 *
 * By default it goes down to the lowest levels, and what is chosen holds for all HR pages
 * (`DrhHierarchyService.getHierarchyTree()`). With `isFirmeFilter` it ends at the firms and stores the way
 * under its `id`, for its host alone.
 */
@Component({
  selector: 'quorvane-hierarchy-filter',
  imports: [HierarchyColumns, HierarchyTree, TranslatePipe],
  templateUrl: './hierarchy-filter.html',
  styleUrl: './hierarchy-filter.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HierarchyFilter implements OnInit, OnChanges {
  readonly id = input('');
  /** Domain of the levels: "11" health costs, also when empty, "12" disability and death. */
  readonly filter = input('');
  readonly isFirmeFilter = input(false);
  /** Shows the chosen way under the button. */
  readonly showBreadCrumb = input(false);
  /**
   * The company as a whole can be chosen as well, where no level stands for it. For a host of firms, it stands
   * for the levels between it and them.
   */
  readonly offersCompany = input(false);
  /** What the button says, ready to show: the company's name when empty. */
  readonly title = input('');
  /** What it says after a reset. */
  readonly originalTitle = input('');
  /** Every change of the inputs starts the picker over while this is true. */
  readonly reset = input(false);
  /** The last level of the way, each time one is accepted. */
  readonly changeHierarchy = output<HierarchyPathEntry>();

  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly storage = inject(LocalStorageService);
  private readonly errors = inject(ErrorService);
  private readonly loader = inject(LoaderService);
  private readonly translate = inject(TranslateService);
  private readonly dialogs = inject(DialogService);

  private readonly company = this.hierarchies.getCurrentHierarchy();
  private readonly panel = viewChild.required<TemplateRef<unknown>>('panel');
  private readonly dialog = signal<OpenDialog<void> | undefined>(undefined);
  protected readonly isOpen = computed(() => !!this.dialog());

  protected readonly label = linkedSignal(
    () => this.title() || this.company?.nom || this.text('Sélectionner une entité'),
  );
  protected readonly stopType = computed(() => (this.isFirmeFilter() ? firmType : lowestType));
  protected readonly columns = signal<HierarchyNode[][]>([]);
  /** What is chosen in each column, before it is accepted. */
  protected readonly chosen = signal<HierarchyNode[]>([]);
  protected readonly chosenPath = computed(() => this.chosen().map(pathEntry));
  protected readonly acceptedPath = signal(this.hierarchies.getHierarchyTree());
  protected readonly canChooseCompany = computed(
    () =>
      this.offersCompany() &&
      !this.columns()[0]?.some(({ idStructure }) => idStructure === this.company?.idSweb),
  );
  /** There is nothing to choose from. */
  protected readonly isRefused = signal(false);
  /** The first level could not be had: the next opening asks again. */
  private isMissing = false;

  /** The level whose children are wanted, none for the first level. A new wish drops the one before. */
  private readonly wanted = new Subject<HierarchyNode | undefined>();

  constructor() {
    this.wanted
      .pipe(
        switchMap((parent) => this.readLevel(parent).pipe(map((result) => ({ parent, result })))),
        takeUntilDestroyed(),
      )
      .subscribe(({ parent, result }) => {
        if (result.success) {
          this.columns.update((columns) => [...columns, result.data]);
          if (!parent) this.showFirstLevel(result.data);
        } else if (Array.isArray(result.data)) {
          this.inform("Aucun sous-niveau n'a été trouvé pour cette hiérarchie");
          this.isRefused.set(!parent);
        } else {
          this.errors.httpError(result.data);
          this.isMissing = !parent;
        }
      });
    inject(DestroyRef).onDestroy(() => this.dialog()?.close());
  }

  ngOnInit(): void {
    this.readFirstLevel();
  }

  ngOnChanges(): void {
    if (!this.reset()) return;
    this.dialog()?.close();
    this.columns.set([]);
    this.chosen.set([]);
    this.isRefused.set(false);
    this.label.set(this.originalTitle());
    this.readFirstLevel();
  }

  protected open(): void {
    if (this.isRefused()) {
      this.inform("Vous ne pouvez pas choisir d'autres firmes.");
    } else if (!this.dialog()) {
      if (this.isMissing) this.readFirstLevel();
      const heading = this.text('Sélectionner une entité');
      const dialog = this.dialogs.fill<void>({ heading, button: 'close' }, (place) =>
        place.createEmbeddedView(this.panel()),
      );
      this.dialog.set(dialog);
      void dialog.closed.then(() => this.dialog.set(undefined));
    }
  }

  protected choose({ node, column }: ColumnChoice): void {
    this.chosen.update((chosen) => [...chosen.slice(0, column), node]);
    this.columns.update((columns) => columns.slice(0, column + 1));
    this.wanted.next(node);
  }

  protected validate(): void {
    const path = this.chosenPath();
    const level = path.at(-1);
    const isCompany = this.offersCompany() && this.isFirmeFilter() && level && !firmIdOf(level);
    this.accept(isCompany ? this.hierarchies.getInitialHierarchyTree() : path);
  }

  protected chooseCompany(): void {
    this.chosen.set([]);
    this.columns.update((columns) => columns.slice(0, 1));
    this.accept(this.hierarchies.getInitialHierarchyTree());
  }

  private accept(path: HierarchyPathEntry[]): void {
    const level = path.at(-1);
    if (!level) return;
    this.dialog()?.close();
    this.acceptedPath.set(path);
    if (this.isFirmeFilter()) this.storage.saveData(this.id(), path);
    else this.hierarchies.setHierarchyTree(path);
    this.label.set(level.name);
    this.changeHierarchy.emit(level);
  }

  private readFirstLevel(): void {
    this.isMissing = false;
    this.wanted.next(undefined);
  }

  private readLevel(parent?: HierarchyNode) {
    if (parent && parent.type === this.stopType()) return EMPTY;
    const read = (): Promise<ServiceResult<HierarchyNode[]>> =>
      this.hierarchies.getChildrenHierarchy(
        this.company?.id ?? '',
        parent?.idStructure ?? '',
        this.filter() || '11',
        !parent,
      );
    return parent ? this.loader.during(read) : defer(read);
  }

  private showFirstLevel(nodes: HierarchyNode[]): void {
    if (nodes.length > 1) this.label.set(this.originalTitle());
    if (nodes.length !== 1 || nodes[0].type === lowestType) return;
    this.label.update((label) => label || `${this.text('Toutes les firmes')} (1)`);
  }

  private inform(message: string): void {
    this.errors.showError(this.text('Information'), this.text(message));
  }

  private text(key: string): string {
    return this.translate.instant(key);
  }
}

function pathEntry(node: HierarchyNode): HierarchyPathEntry {
  return {
    name: node.libelleStructure,
    value: node.idStructure || (node.value ?? ''),
    type: node.type,
    nivAdhMin: node.nivAdhMin ?? '',
  };
}
