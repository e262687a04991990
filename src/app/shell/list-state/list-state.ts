import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ScreenLoad } from '@app/core/load/screen-load';

/**
 * What stands where a list would: that it is loading, that there is nothing, or that it could not be
 * had and can be tried again. Screen readers hear it, and how many rows have come.
 *
 *     <quorvane-list-state [load]="statements" [count]="rows().length" empty="employeeArea.…" />
 */
@Component({
  selector: 'quorvane-list-state',
  imports: [TranslatePipe],
  templateUrl: './list-state.html',
  styles: ':host { display: block; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ListState {
  readonly load = input.required<Pick<ScreenLoad<unknown>, 'state' | 'again'>>();
  /** Rows on screen. */
  readonly count = input.required<number>();
  /** Translation key of the sentence for none. */
  readonly empty = input.required<string>();

  protected readonly state = computed(() => {
    const state = this.load().state();
    return state === 'done' && this.count() === 0 ? 'empty' : state;
  });
}
