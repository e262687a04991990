/*
 * Joins the names of a path into one line of text, which stays hidden while the path is null or
 * undefined.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { HierarchyPathEntry } from '@app/records/company/drh-hierarchy';

/** The way down to a level of the company's structure, in one line. */
@Component({
  selector: 'quorvane-hierarchy-tree',
  template: '<p [hidden]="!hierarchyTree()">{{ line() }}</p>',
  styles: 'p { margin: 0; overflow-wrap: anywhere; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HierarchyTree {
  readonly hierarchyTree = input<Pick<HierarchyPathEntry, 'name'>[] | null | undefined>([]);

  /**
   * Two levels A and B give " A", a ">" between non-breaking spaces, then "B "; an empty path
   * gives empty text.
   */
  protected readonly line = computed(() =>
    this.hierarchyTree()
      ?.map(({ name }) => ` ${name} `)
      .join('\u00a0>\u00a0'),
  );
}
