import { signal } from '@angular/core';
import type { ServiceResult } from '@app/core/http/service-result';

/** Pages are counted from 0. */
export type GetPage<Item> = (page: number) => Promise<ServiceResult<Item[]>>;

/** The rows of a list as far as they were read. The page after them is fetched ahead, to show at once. */
export class Pages<Item extends { id: number | string }> {
  private readonly shown = signal<Item[]>([]);
  private readonly mayGoOn = signal(false);
  private nextPage = 1;
  private ahead?: ReturnType<GetPage<Item>>;
  private reading?: Promise<ServiceResult>;

  readonly items = this.shown.asReadonly();
  /** False once an empty page has come. */
  readonly hasMore = this.mayGoOn.asReadonly();

  /** Position of the row whose details show, -1 for none; lists without details leave it alone. */
  readonly active = signal(0);

  constructor(private readonly getPage: GetPage<Item>) {}

  async open(): Promise<ServiceResult<Pages<Item>>> {
    const first = this.getPage(0);
    void this.fetchAhead();
    const result = await first;
    if (!result.success) return result;
    this.add(result.data);
    return { success: true, data: this };
  }

  /** Shows the next page; a second call meanwhile waits for the same one. */
  more(): Promise<ServiceResult> {
    this.reading ??= this.readNext().finally(() => (this.reading = undefined));
    return this.reading;
  }

  private async readNext(): Promise<ServiceResult> {
    const known = await this.ahead;
    // What failed unseen is asked for again now that somebody waits for it.
    const result = known?.success ? known : await this.fetchAhead();
    if (!result.success) return result;
    this.add(result.data);
    this.nextPage++;
    void this.fetchAhead();
    return { success: true };
  }

  private async fetchAhead(): ReturnType<GetPage<Item>> {
    this.ahead = this.getPage(this.nextPage);
    const result = await this.ahead;
    this.mayGoOn.set(!result.success || result.data.length > 0);
    return result;
  }

  /** What is published meanwhile moves rows on to the next page, where they come a second time. */
  private add(items: Item[]): void {
    const known = new Set(this.shown().map(({ id }) => id));
    this.shown.update((shown) => [...shown, ...items.filter(({ id }) => !known.has(id))]);
  }
}
