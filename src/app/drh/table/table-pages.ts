import { type Signal, computed, linkedSignal } from '@angular/core';
import { bringIntoView } from '@app/ui/page/bring-into-view';
import { type SortOrder, sortRows } from './sort-rows';

const pageSize = 10;

/**
 * The rows of a table in their order, ten at a time, for a field of its component. New rows leave the page
 * where it is, as far as they go; another order or question starts at the first.
 */
export function tablePages<Row extends object>(
  rows: Signal<readonly Row[]>,
  order: Signal<SortOrder>,
  question: Signal<unknown>,
) {
  const sorted = computed(() => sortRows(rows(), order()));
  const pages = computed(() => Math.ceil(rows().length / pageSize));
  const start = computed(() => ({ order: order(), question: question() }));
  const page = linkedSignal<{ start: object; last: number }, number>({
    source: () => ({ start: start(), last: Math.max(pages() - 1, 0) }),
    computation: ({ start: now, last }, previous) =>
      previous && previous.source.start === now ? Math.min(previous.value, last) : 0,
  });
  const shown = computed(() => sorted().slice(page() * pageSize, (page() + 1) * pageSize));

  return {
    pages,
    page: page.asReadonly(),
    shown,
    /** Whoever turns the page at the end of a long one goes on at the top. */
    turnTo: (next: number, table: HTMLElement) => {
      page.set(next);
      if (table.getBoundingClientRect().top < 0) bringIntoView(table);
    },
  };
}
