import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { StatisticsLoad } from './statistics-load';

/** The frame of a chart: its title and filter on one side, the chart on the other. */
@Component({
  selector: 'quorvane-graph-card',
  imports: [TranslatePipe],
  template: `
    <div class="side">
      <h3>
        {{ graphTitle() | translate }}
        <span>{{ graphSubtitle() | translate }}</span>
      </h3>
      <ng-content select="quorvane-graph-filter" />
    </div>
    <div class="body">
      @if (load().hasFailed()) {
        <div class="notice notice-warn" role="status">
          <p>{{ 'employeeArea.expense.notUpdated' | translate }}</p>
          <button type="button" class="btn btn-link" (click)="load().refresh()">
            {{ 'employeeArea.expense.retry' | translate }}
          </button>
        </div>
      } @else if (!load().hasAnswer()) {
        <p>{{ 'Chargement...' | translate }}</p>
      }
      <ng-content />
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
  readonly load = input.required<StatisticsLoad<never>>();
}
