import { LowerCasePipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, input, output, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { HierarchyFilter } from '@app/drh/hierarchy/hierarchy-filter';
import type { HierarchyPathEntry } from '@app/drh/session/drh-hierarchy';
import { DateField } from '@app/shell/date-field/date-field';
import { Field } from '@app/shell/field/field';
import { periodBounds } from '@app/shell/filters/period';
import type { MovementSearchForm } from './movement-search-form';

/** Looks for employees by a text, an entity of the company and a period. The page applies it. */
@Component({
  selector: 'quorvane-filter-medical-form',
  imports: [DateField, Field, HierarchyFilter, LowerCasePipe, ReactiveFormsModule, TranslatePipe],
  templateUrl: './filter-medical-form.html',
  styleUrl: './filter-medical-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FilterMedicalForm {
  readonly form = input.required<MovementSearchForm>();
  /** Translation key of the tab in front. */
  readonly labelTabActive = input.required<string>();
  /** A search, or its end with `false`. */
  readonly validSearch = output<boolean>();

  protected readonly bounds = periodBounds(new Date());
  protected readonly hasDates = signal(false);
  protected readonly hasSearched = signal(false);
  protected readonly reset = signal(false);

  protected showFilterTab(): void {
    this.hasDates.update((isOpen) => !isOpen);
  }

  protected loadContent(entity: HierarchyPathEntry): void {
    this.form().controls.entity.setValue(entity);
  }

  protected search(): void {
    this.hasDates.set(false);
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
