/*
 * Shows the trail of steps with `ahead` set, below step 5 only and not on the HR platform.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PlatformService } from '@app/core/platform/platform-service';
import type { StepNumber } from '@app/records/enrolment/membership-steps';
import { Steps } from '@app/ui/steps/steps';
import { stepTrail } from './step-trail';

/** On a phone, the steps that are still to come, below the form. */
@Component({
  selector: 'quorvane-breadcrumb-footer',
  imports: [Steps],
  template: `
    @if (!isHr && step() < 5) {
      <quorvane-steps class="page-width" ahead [steps]="steps()" [current]="step()" />
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BreadcrumbFooter {
  readonly step = input.required<StepNumber>();

  protected readonly isHr = inject(PlatformService).isDrhPlatform();
  /**
   * `stepTrail` injects a service, so it has to be called while the component is being created;
   * the function that it returns can then run inside `computed`.
   */
  private readonly trail = stepTrail();
  protected readonly steps = computed(() => this.trail(this.step()));
}
