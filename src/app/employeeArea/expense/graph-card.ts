import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ScreenLoad } from '@app/core/load/screen-load';
import { ListState } from '@app/ui/list-state/list-state';

/** The frame of a chart: its title and filter on one side, the chart on the other. */
@Component({
  selector: 'quorvane-graph-card',
  imports: [ListState, TranslatePipe],
  template: `
    <div class="side">
      <h3>
        {{ graphTitle() | translate }}
        <span>{{ graphSubtitle() | translate }}</span>
      </h3>
      <ng-content select="quorvane-graph-filter" />
    </div>
    <div class="body">
      <quorvane-list-state [load]="load()" failed="employeeArea.expense.notUpdated" />
      <div [class.old]="load().state() !== 'done'"><ng-content /></div>
    </div>
  `,
  styleUrl: './graph-card.scss',
  host: { class: 'card' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GraphCard {
  readonly graphTitle = input.required<string>();
  /** A phone leaves it out. */
  readonly graphSubtitle = input.required<string>();
  readonly load = input.required<ScreenLoad<unknown>>();
}
