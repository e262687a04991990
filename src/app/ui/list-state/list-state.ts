import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ScreenLoad } from '@app/core/load/screen-load';

/**
 * What stands above a list, or in its place: that it is loading, that there is nothing, or that it could
 * not be had and can be tried again. Screen readers hear it, and how many rows have come.
 *
 *     <quorvane-list-state [load]="statements" [count]="rows().length" empty="employeeArea.…" />
 *
 * While the first answer is awaited it keeps the room of a screen, so that the footer does not jump when
 * the rows come; a block of a page sets `--list-room: 0`.
 */
@Component({
  selector: 'quorvane-list-state',
  imports: [TranslatePipe],
  templateUrl: './list-state.html',
  styleUrl: './list-state.scss',
  host: { '[class.waiting]': 'isWaiting()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ListState {
  readonly load = input.required<ScreenLoad<unknown>>();
  /** Rows on screen; what is no list goes without. */
  readonly count = input<number>();
  /** Translation key of the sentence for none, unless the page says so in a place of its own. */
  readonly empty = input('');
  /** Translation key of the sentence after a failure. */
  readonly failed = input('list.failed');

  /** Nothing is there yet. Later questions leave the rows of the one before on the screen. */
  protected readonly isWaiting = computed(
    () => this.load().state() === 'loading' && this.load().answer() === undefined,
  );
}
