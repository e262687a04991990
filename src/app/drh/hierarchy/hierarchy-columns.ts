import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  inject,
  input,
  output,
} from '@angular/core';
import { type HierarchyNode, lowestType } from '@app/records/company/drh-hierarchy';

/** A level that was chosen in one of the columns. */
export interface ColumnChoice {
  node: HierarchyNode;
  column: number;
}

/**
 * The levels of a structure in columns side by side: each holds what belongs to the entry chosen in the
 * one before. Arrow keys move from entry to entry, Tab from column to column.
 */
@Component({
  selector: 'quorvane-hierarchy-columns',
  templateUrl: './hierarchy-columns.html',
  styleUrl: './hierarchy-columns.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HierarchyColumns {
  /** Accessible name of the first column. */
  readonly heading = input.required<string>();
  readonly columns = input.required<HierarchyNode[][]>();
  /** The chosen entry of each column, as far as there is one. */
  readonly chosen = input.required<HierarchyNode[]>();
  /** Entries of this type open no further column. */
  readonly stopType = input.required<string>();
  readonly choose = output<ColumnChoice>();

  protected readonly lowestType = lowestType;

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterRenderEffect(() => {
      // On a phone the newest column would open beside the screen.
      if (this.columns().length) host.scrollLeft = host.scrollWidth;
    });
  }

  /** One entry of each column can be reached with Tab: the chosen one, else the first. */
  protected isTabStop(node: HierarchyNode, column: number): boolean {
    return node === (this.chosen()[column] ?? this.columns()[column][0]);
  }

  protected moveTo(event: Event, entry: Element | null | undefined): void {
    event.preventDefault();
    (entry as HTMLElement | null | undefined)?.focus();
  }

  protected moveToColumn(event: Event, column: Element | null): void {
    this.moveTo(event, column?.querySelector('[tabindex="0"]'));
  }
}
