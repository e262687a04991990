import { LowerCasePipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, input, output, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { DateField } from '@app/ui/date-field/date-field';
import { Field } from '@app/ui/field/field';
import { areReadable, type periodBounds } from '@app/ui/filters/period';
import { bringIntoView } from '@app/ui/page/bring-into-view';
import type { ListSearchForm } from './list-search';

/**
 * Looks through a list by a text and a period. The picker of the entity stands inside, as each page has
 * its own way with it; the page applies the search.
 *
 *     <quorvane-search-bar label="…" find="…" [form]="form" [results]="results" [hasSearched]="…" (searched)="search()">
 *       <quorvane-hierarchy-filter … />
 *     </quorvane-search-bar>
 */
@Component({
  selector: 'quorvane-search-bar',
  imports: [DateField, Field, LowerCasePipe, ReactiveFormsModule, TranslatePipe],
  templateUrl: './search-bar.html',
  styleUrl: './search-bar.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SearchBar {
  readonly form = input.required<ListSearchForm>();
  /** Where the page shows what it finds. */
  readonly results = input.required<HTMLElement>();
  /** Texts are translation keys: what the text can be, and what the button says. */
  readonly label = input.required<string>();
  readonly find = input.required<string>();
  /** What the period is about. */
  readonly statuses = input('');
  /** The days that can be picked. */
  readonly bounds = input<ReturnType<typeof periodBounds>>();
  /** There is a search to put an end to. */
  readonly hasSearched = input.required<boolean>();
  readonly searched = output();
  readonly cleared = output();

  protected readonly hasDates = signal(false);

  protected search(): void {
    const { startAt, endAt } = this.form().controls;
    this.hasDates.set(!areReadable(startAt, endAt));
    if (this.hasDates()) return;
    this.searched.emit();
    this.showResults();
  }

  /** On a phone they begin below the screen, or behind the keyboard. */
  private showResults(): void {
    const results = this.results();
    if (results.getBoundingClientRect().top < innerHeight / 2) return;
    (document.activeElement as HTMLElement | null)?.blur();
    bringIntoView(results);
  }
}
