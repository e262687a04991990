import { type Signal, computed, linkedSignal } from '@angular/core';
import { bringIntoView } from '@app/ui/page/bring-into-view';

const pageSize = 10;

/**
 * The rows of a table ten at a time, for a field of its component. New rows leave the page where it is, as
 * far as they go; another question starts at the first.
 */
export function tablePages<Row>(rows: Signal<readonly Row[]>, question: Signal<unknown>) {
  const pages = computed(() => Math.ceil(rows().length / pageSize));
  const page = linkedSignal<{ question: unknown; last: number }, number>({
    source: () => ({ question: question(), last: Math.max(pages() - 1, 0) }),
    computation: ({ question: now, last }, previous) =>
      previous && previous.source.question === now ? Math.min(previous.value, last) : 0,
  });
  const shown = computed(() => rows().slice(page() * pageSize, (page() + 1) * pageSize));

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
