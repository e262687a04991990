/*
 * Shows three rows of steps: an enrolment that stands still at 3, and the same claim twice, before
 * and after the form.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { type Step, Steps } from '@app/ui/steps/steps';

@Component({
  selector: 'quorvane-steps-sample',
  imports: [Steps],
  template: `
    <section class="card">
      <header class="card-head"><h2>Steps</h2></header>
      <div class="card-body">
        <quorvane-steps [steps]="enrolment" [current]="3" />
        <quorvane-steps [steps]="claim" [current]="step()" (chosen)="step.set($event)" />
        <p>The form</p>
        <quorvane-steps ahead [steps]="claim" [current]="step()" (chosen)="step.set($event)" />
      </div>
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StepsSample {
  /**
   * Shared by both claim rows: a step chosen in either is written here and becomes the current one
   * in both.
   */
  protected readonly step = signal(2);
  /**
   * The first three steps have a link; the last two are locked and have none.
   */
  protected readonly enrolment: Step[] = [
    { label: 'membership.stepTitle.mutuelle', link: '/samples' },
    { label: 'membership.stepTitle.identity', link: '/samples' },
    { label: 'membership.stepTitle.beneficiary', link: '/samples' },
    { label: 'membership.stepTitle.bank', isLocked: true },
    { label: 'membership.stepTitle.validate', isLocked: true },
  ];
  /**
   * No links here: a choice comes back through `chosen`.
   */
  protected readonly claim: Step[] = [
    { label: 'La société' },
    { label: 'Le collaborateur' },
    { label: "L'arrêt de travail" },
    { label: 'Les salaires' },
    { label: 'Validation' },
  ];
}
