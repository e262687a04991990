/** The pages that have a numbered button, counted from 0, both ends included. */
export interface PageWindow {
  start: number;
  end: number;
}

export interface PageButton {
  kind: 'previous' | 'first' | 'gap' | 'page' | 'last' | 'next';
  /** Counted from 0. */
  page: number;
}

export const firstWindow = (size: number): PageWindow => ({ start: 0, end: size - 1 });

/** One step of the window after a change from one page to another. */
function slide({ start, end }: PageWindow, from: number, to: number, last: number): PageWindow {
  const size = end - start + 1;
  const reach = (size - 1) / 2;
  const middle = (start + end) / 2;
  if (to === 0) return firstWindow(size);
  if (to > end) {
    const newEnd = Math.min(to + reach, last);
    return { start: newEnd - size + 1, end: newEnd };
  }
  if (to > from && to > middle && end < last) return { start: start + 1, end: end + 1 };
  if (to < from && to < middle && start > 0) return { start: start - 1, end: end - 1 };
  return { start, end };
}

/** Brings the new page towards the middle, by two places at most unless it lay outside. */
export function moveWindow(window: PageWindow, from: number, to: number, last: number): PageWindow {
  const { start, end } = slide(slide(window, from, to, last), from, to, last);
  // There may be fewer pages than before.
  const excess = Math.max(0, Math.min(end - last, start));
  return { start: start - excess, end: end - excess };
}

/** What stands under a table of so many pages, from left to right. */
export function pageButtons({ start, end }: PageWindow, current: number, pages: number) {
  const last = pages - 1;
  const isCut = end - start + 1 < pages;
  const numbered = Array.from({ length: Math.min(end, last) - start + 1 }, (_, index) => ({
    kind: 'page' as const,
    page: start + index,
  }));
  const buttons: (PageButton | false)[] = [
    current > 0 && { kind: 'previous', page: current - 1 },
    isCut && start > 0 && { kind: 'first', page: 0 },
    start > 0 && current >= 4 && { kind: 'gap', page: start - 1 },
    ...numbered,
    end < last && current + 4 < pages && { kind: 'gap', page: end + 1 },
    isCut && end !== last && { kind: 'last', page: last },
    current < last && { kind: 'next', page: current + 1 },
  ];
  return buttons.filter((button) => !!button);
}
