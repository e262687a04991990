import {
  ChangeDetectionStrategy,
  Component,
  computed,
  input,
  linkedSignal,
  model,
} from '@angular/core';
import { TranslatePipe, translate } from '@ngx-translate/core';
import { type PageButton, firstWindow, moveWindow, pageButtons } from './page-buttons';

/**
 * The numbered pages under a table, with a window that follows the current one.
 *
 *     <nav quorvaneStylePaginator [pages]="pages()" [(page)]="page"></nav>
 */
@Component({
  // eslint-disable-next-line @angular-eslint/component-selector
  selector: 'nav[quorvaneStylePaginator]',
  imports: [TranslatePipe],
  templateUrl: './style-paginator.html',
  styleUrl: './style-paginator.scss',
  host: { '[attr.aria-label]': 'label()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StylePaginator {
  readonly pages = input.required<number>();
  /** Counted from 0. */
  readonly page = model.required<number>();
  /** How many pages have a number; one more when it is even, so that one stands in the middle. */
  readonly showTotalPages = input(5, { transform: (count: number) => count + 1 - (count % 2) });

  protected readonly label = translate('drh.table.pages');
  private readonly window = linkedSignal<number, ReturnType<typeof firstWindow>>({
    source: this.page,
    computation: (page, previous) =>
      previous
        ? moveWindow(previous.value, previous.source, page, this.pages() - 1)
        : firstWindow(this.showTotalPages()),
  });

  protected readonly buttons = computed<PageButton[]>(() =>
    pageButtons(this.window(), this.page(), this.pages()),
  );

  /** A page's button is the same wherever it stands in the row. */
  protected keyOf({ kind, page }: PageButton): string | number {
    if (kind === 'previous' || kind === 'next') return kind;
    return kind === 'gap' ? `gap${page}` : page;
  }
}
