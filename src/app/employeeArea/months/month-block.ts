import {
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  afterNextRender,
  computed,
  inject,
  input,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { UtilsService } from '@app/core/reference/utils-service';
import { MonthWindow } from './month-window';
import type { MonthKey } from './months';

/** The card of one month; a link inside it goes beside its title. */
@Component({
  selector: 'quorvane-month-block',
  imports: [TranslatePipe],
  template: `
    <header class="card-head">
      <h2 #title tabindex="-1">
        <span>{{ heading() | translate }} </span>
        <strong>{{ label() }}</strong>
      </h2>
      <ng-content select="a" />
    </header>
    <ng-content />
  `,
  styleUrl: './month-block.scss',
  host: { class: 'card', '[id]': 'month()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MonthBlock {
  /** Translation key of the words before the month, which narrow screens leave out. */
  readonly heading = input.required<string>();
  readonly month = input.required<MonthKey>();

  private readonly utils = inject(UtilsService);
  /** A page may bring months of its own. */
  private readonly window = inject(MonthWindow, { optional: true });
  private readonly title = viewChild.required<ElementRef<HTMLElement>>('title');
  protected readonly label = computed(() => {
    const [month, year] = this.month().split('-');
    return `${this.utils.getStringMonth(month)} ${year}`;
  });

  constructor() {
    afterNextRender(() => this.window?.titleIsDrawn(this.month(), this.title().nativeElement));
  }
}
