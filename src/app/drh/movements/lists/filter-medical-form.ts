import { ChangeDetectionStrategy, Component, inject, input, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { HierarchyFilter } from '@app/drh/hierarchy/hierarchy-filter';
import type { ListSearchForm } from '@app/drh/table/list-search';
import { SearchBar } from '@app/drh/table/search-bar';
import { type HierarchyPathEntry, firmType } from '@app/records/company/drh-hierarchy';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { periodBounds } from '@app/ui/filters/period';

/** Looks for employees by a text, an entity of the company and a period. The page applies it. */
@Component({
  selector: 'quorvane-filter-medical-form',
  imports: [HierarchyFilter, SearchBar, TranslatePipe],
  template: `
    <quorvane-search-bar
      label="Par nom, numéro de SS (sans clé) ou matricule"
      find="drh.frais.filter.find"
      [form]="form()"
      [results]="results()"
      [statuses]="labelTabActive()"
      [bounds]="bounds"
      [hasSearched]="hasSearched()"
      (searched)="search()"
      (cleared)="reinitSearch()"
    >
      <quorvane-hierarchy-filter
        [title]="'Entité' | translate"
        [originalTitle]="'Entité' | translate"
        [reset]="reset()"
        (changeHierarchy)="choose($event)"
      />
    </quorvane-search-bar>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FilterMedicalForm {
  readonly form = input.required<ListSearchForm>();
  readonly results = input.required<HTMLElement>();
  /** Translation key of the tab in front. */
  readonly labelTabActive = input.required<string>();
  /** A search, or its end with `false`. */
  readonly validSearch = output<boolean>();

  private readonly hierarchies = inject(DrhHierarchyService);
  protected readonly bounds = periodBounds(new Date());
  protected readonly hasSearched = signal(false);
  protected readonly reset = signal(false);

  /**
   * Rows know their firm and nothing below it: a site stands for its firm, in the heading as well. The choice
   * holds for these lists alone: other pages go on with the company.
   */
  protected choose(level: HierarchyPathEntry): void {
    const firm = this.hierarchies.getHierarchyTree().find(({ type }) => type === firmType);
    this.form().controls.entity.setValue(firm ?? level);
    this.hierarchies.initHierarchyFilter();
  }

  protected search(): void {
    this.hasSearched.set(true);
    this.validSearch.emit(true);
  }

  protected reinitSearch(): void {
    this.hasSearched.set(false);
    this.form().reset();
    // The picker starts over at the change.
    this.reset.set(true);
    setTimeout(() => this.reset.set(false), 1000);
    this.validSearch.emit(false);
  }
}
