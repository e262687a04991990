import { DOCUMENT, DestroyRef, Injectable, computed, effect, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { afterPaint } from '@app/core/platform/after-paint';
import { bringIntoView } from '@app/ui/page/bring-into-view';
import { KeptLists } from '../home/long-list/kept-lists';
import {
  MONTH_HISTORY,
  type MonthGroups,
  type MonthKey,
  longerWindow,
  monthWindow,
  windowLengthFor,
} from './months';

const FIRST_MONTHS = 3;
const passive = { passive: true };

/**
 * The months that a page shows, one block each: the current one and two before it, more on demand,
 * never fewer. Each page has its own, in its `providers`.
 */
@Injectable()
export class MonthWindow {
  private readonly document = inject(DOCUMENT);
  private readonly today = new Date();
  /** The browser's Back finds the page as long as it was. */
  private readonly kept = inject(KeptLists);
  private readonly page = inject(Router).url;
  private readonly length = signal(this.kept.find<number>(this.page) ?? FIRST_MONTHS);
  private firstAdded?: MonthKey;
  private scrolling?: ReturnType<typeof setTimeout>;
  private arrive = () => {};
  private readonly stay = () => {
    clearTimeout(this.scrolling);
    this.document.removeEventListener('scrollend', this.arrive);
  };

  readonly months = computed(() => monthWindow(this.today, this.length()));
  readonly hasMore = computed(() => this.length() < MONTH_HISTORY);

  constructor() {
    effect(() => this.kept.keep(this.page, this.length()));
    // Whoever presses something meanwhile would miss it, were the page to move away under them.
    const events = ['pointerdown', 'wheel', 'keydown'];
    for (const event of events) this.document.addEventListener(event, this.stay, passive);
    inject(DestroyRef).onDestroy(() => {
      this.stay();
      for (const event of events) this.document.removeEventListener(event, this.stay);
    });
  }

  /** How many records the months that show have. */
  count(groups: MonthGroups<unknown> | undefined): number {
    return this.months().reduce((sum, month) => sum + (groups?.get(month)?.length ?? 0), 0);
  }

  viewMore(): void {
    const { length } = this.months();
    this.length.update(longerWindow);
    this.firstAdded = this.months()[length];
  }

  /** The keyboard goes on at the first month that was added: the button for more has moved below them all. */
  titleIsDrawn(month: MonthKey, title: HTMLElement): void {
    if (month !== this.firstAdded) return;
    this.firstAdded = undefined;
    title.focus({ preventScroll: true });
  }

  /** Extends the window down to a month, if it is one of the last 28, and brings its block into view. */
  scrollToMonth(month: MonthKey): void {
    this.length.update((length) => windowLengthFor(month, this.today, length));
    this.stay();
    if (!this.months().includes(month)) return;
    this.scrolling = setTimeout(() => {
      const block = () => this.document.getElementById(month);
      const show = () => block()?.scrollIntoView({ behavior: 'instant' });
      // Rows that showed their true height on the way have moved the month; those above it do so on arrival.
      this.arrive = () => {
        show();
        afterPaint(show);
      };
      // Where the browser does not tell of the arrival, the page goes there at once.
      if ('onscrollend' in this.document) {
        bringIntoView(block());
        this.document.addEventListener('scrollend', this.arrive, { once: true });
      } else this.arrive();
      // The keyboard goes on there as well.
      block()?.querySelector('h2')?.focus({ preventScroll: true });
    }, 500);
  }
}
