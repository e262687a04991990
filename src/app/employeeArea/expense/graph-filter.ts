import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Choice } from './statistics';

/** Narrows a chart down: a list of buttons where there is room, a drop-down list on a phone. */
@Component({
  selector: 'quorvane-graph-filter',
  imports: [TranslatePipe],
  templateUrl: './graph-filter.html',
  styleUrl: './graph-filter.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GraphFilter {
  readonly label = input.required<string>();
  readonly choices = input.required<Choice[]>();
  readonly current = input.required<string>();
  /** Whether a phone offers the choice at all. */
  readonly hasSelect = input(true);
  readonly chosen = output<string>();
}
