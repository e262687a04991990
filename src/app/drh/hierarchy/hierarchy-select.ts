import {
  ChangeDetectionStrategy,
  Component,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { EMPTY, Subject, switchMap } from 'rxjs';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import type { HierarchyNode } from '@app/records/company/drh-hierarchy';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';

/**
 * Leads down the company's structure, list by list, to a level that is low enough for the host.
 *
 * `selectionHierarchy` hands on the way once it is long enough, and from then on after each change.
 * The host goes on only while `isMinimumReached()`:
 *
 *     <quorvane-hierarchy-select #level minimumLevel="88" (selectionHierarchy)="way.set($event)" />
 */
@Component({
  selector: 'quorvane-hierarchy-select',
  imports: [TranslatePipe],
  templateUrl: './hierarchy-select.html',
  styleUrl: './hierarchy-select.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HierarchySelect {
  /** Type of the lowest levels that count; the level just above them is low enough as well. */
  readonly minimumLevel = input('');
  /** Whether the start of the way is low enough already. */
  readonly minimumValidate = input(false);
  /** Domain of the levels: "11" health costs, "12" disability and death. */
  readonly contractType = input('');
  /** A level above the lowest ones will do. Without it, only one of `minimumLevel` does. */
  readonly isFilterSelect = input(false);
  readonly selectionHierarchy = output<HierarchyNode[]>();

  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly companyId = this.hierarchies.getCurrentHierarchy()?.id ?? '';

  protected readonly lists = signal<HierarchyNode[][]>([]);
  private readonly path = signal<HierarchyNode[]>([]);
  /** The chosen level turned out to have nothing below it. */
  private readonly isDeadEnd = signal(false);
  /** The next levels could not be had. */
  protected readonly isMissing = signal(false);
  private hasEmitted = false;
  private readonly choices = new Subject<HierarchyNode | undefined>();

  private readonly isLowest = computed(() => this.isMinimum(this.path().at(-1)));
  readonly isMinimumReached = computed(() => {
    if (!this.path().length) return this.minimumValidate();
    if (this.isLowest() || !this.isFilterSelect()) return this.isLowest();
    return this.isDeadEnd() || this.isMinimum(this.lists()[this.path().length]?.[0]);
  });
  protected readonly hasNoProduct = computed(
    () => !this.isFilterSelect() && !this.isLowest() && this.isDeadEnd(),
  );

  constructor() {
    void this.readRoot();
    this.choices
      .pipe(
        switchMap((node) => (node && !this.isMinimum(node) ? this.readChildren(node) : EMPTY)),
        takeUntilDestroyed(),
      )
      .subscribe((children) => {
        this.isMissing.set(!children.success);
        if (this.errors.isDone(children)) this.showChildren(children.data);
      });
  }

  protected again(): void {
    const node = this.path().at(-1);
    if (node) this.choices.next(node);
    else void this.readRoot();
  }

  /** Without a node, the list is back at its first entry. */
  protected choose(index: number, node?: HierarchyNode): void {
    this.path.update((path) => [...path.slice(0, index), ...(node ? [node] : [])]);
    this.lists.update((lists) => lists.slice(0, index + 1));
    this.isDeadEnd.set(false);
    this.isMissing.set(false);
    if (!node || this.isMinimum(node) || this.hasEmitted) this.emit();
    this.choices.next(node);
  }

  private async readRoot(): Promise<void> {
    const levels = await this.hierarchies.getRootHierarchy(this.companyId);
    this.lists.set([levels.success ? levels.data : []]);
    this.isMissing.set(!this.errors.isDone(levels));
  }

  private readChildren({ idStructure }: HierarchyNode) {
    return this.loader.during(() =>
      this.hierarchies.getHierarchy(this.companyId, idStructure, this.contractType()),
    );
  }

  private showChildren(children: HierarchyNode[]): void {
    if (children.length) this.lists.update((lists) => [...lists, children]);
    else this.isDeadEnd.set(true);
    const isEnough = !children.length || this.isMinimum(children[0]);
    if (isEnough && !this.hasEmitted) this.emit();
  }

  private emit(): void {
    this.hasEmitted = true;
    this.selectionHierarchy.emit(this.path());
  }

  private isMinimum(node: HierarchyNode | undefined): boolean {
    return node?.type === this.minimumLevel();
  }
}
