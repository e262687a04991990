import { DOCUMENT, DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { bringIntoView } from '../page/bring-into-view';
import {
  MONTH_HISTORY,
  type MonthGroups,
  type MonthKey,
  longerWindow,
  monthWindow,
  windowLengthFor,
} from './months';

const FIRST_MONTHS = 3;

/**
 * The months that a page shows, one block each: the current one and two before it, more on demand,
 * never fewer. Each page has its own, in its `providers`.
 */
@Injectable()
export class MonthWindow {
  private readonly document = inject(DOCUMENT);
  private readonly today = new Date();
  private readonly length = signal(FIRST_MONTHS);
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

  /** How many records the months that show have. */
  count(groups: MonthGroups<unknown> | undefined): number {
    return this.months().reduce((sum, month) => sum + (groups?.get(month)?.length ?? 0), 0);
  }

  viewMore(): void {
    this.length.update(longerWindow);
  }

  /** Extends the window down to a month, if it is one of the last 28, and brings its block into view. */
  scrollToMonth(month: MonthKey): void {
    this.length.update((length) => windowLengthFor(month, this.today, length));
    clearTimeout(this.scrolling);
    if (!this.months().includes(month)) return;
    this.scrolling = setTimeout(() => bringIntoView(this.document.getElementById(month)), 500);
  }
}
