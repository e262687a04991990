import { DOCUMENT, DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { MONTH_HISTORY, type MonthKey, longerWindow, monthWindow, windowLengthFor } from './months';

const FIRST_MONTHS = 3;

/**
 * The months that a page shows, one block each: none before it opens them, then the current one and
 * two before it, more on demand, never fewer. Each page has its own, in its `providers`.
 */
@Injectable()
export class MonthWindow {
  private readonly document = inject(DOCUMENT);
  private readonly today = new Date();
  private readonly length = signal(0);
  private scrolling?: ReturnType<typeof setTimeout>;

  readonly months = computed(() => monthWindow(this.today, this.length()));
  readonly hasMore = computed(() => this.length() < MONTH_HISTORY);

  constructor() {
    // Whoever presses something meanwhile would miss it, were the page to move away under them.
    const stay = () => clearTimeout(this.scrolling);
    this.document.addEventListener('pointerdown', stay);
    inject(DestroyRef).onDestroy(() => {
      stay();
      this.document.removeEventListener('pointerdown', stay);
    });
  }

  open(): void {
    this.length.update((length) => Math.max(length, FIRST_MONTHS));
  }

  viewMore(): void {
    this.open();
    this.length.update(longerWindow);
  }

  /** Extends the window down to a month, if it is one of the last 28, and brings its block into view. */
  scrollToMonth(month: MonthKey): void {
    this.open();
    this.length.update((length) => windowLengthFor(month, this.today, length));
    clearTimeout(this.scrolling);
    if (!this.months().includes(month)) return;
    const calm = matchMedia('(prefers-reduced-motion: reduce)').matches;
    this.scrolling = setTimeout(() => {
      this.document
        .getElementById(month)
        ?.scrollIntoView({ behavior: calm ? 'auto' : 'smooth', block: 'start', inline: 'nearest' });
    }, 500);
  }
}
