import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  booleanAttribute,
  computed,
  input,
  output,
} from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';

export interface Step {
  /** Translation key. */
  label: string;
  /** Address of the step's page; without one the step is a button. */
  link?: string;
  isLocked?: boolean;
}

/**
 * The way through a form of several pages. On a phone it ends with the current step; a second trail
 * below the form, with `ahead`, holds what is still to come. With the class `whole`, one trail holds all.
 *
 *     <quorvane-steps [steps]="steps" [current]="2" />
 *     ...
 *     <quorvane-steps ahead [steps]="steps" [current]="2" />
 */
@Component({
  selector: 'quorvane-steps',
  imports: [NgTemplateOutlet, RouterLink, TranslatePipe],
  templateUrl: './steps.html',
  styleUrl: './steps.scss',
  host: { '[class.ahead]': 'ahead()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Steps {
  readonly steps = input.required<readonly Step[]>();
  /** Number of the step on screen; the first one is 1. */
  readonly current = input.required<number>();
  readonly ahead = input(false, { transform: booleanAttribute });
  /** Number of a step without a link that was pressed. */
  readonly chosen = output<number>();

  protected readonly entries = computed(() =>
    this.steps().map((step, index) => ({
      ...step,
      number: index + 1,
      isDone: index + 1 < this.current(),
      isCurrent: index + 1 === this.current(),
      isAhead: index + 1 > this.current(),
    })),
  );
}
