import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import type { StepNumber } from '@app/records/enrolment/membership-steps';
import { selectEnrolment } from '@app/records/enrolment/select-enrolment';
import { Steps } from '@app/ui/steps/steps';
import { FirstLetterUppercase } from '@app/ui/text/first-letter-uppercase';
import { stepTrail } from './step-trail';

/** Greets the person, and shows how far the enrolment has come. */
@Component({
  selector: 'quorvane-breadcrumb-membership',
  imports: [FirstLetterUppercase, Steps, TranslatePipe],
  template: `
    @if (user(); as user) {
      @if (welcomeMessage || !employeeId()) {
        <section class="welcome" aria-labelledby="greeting">
          <strong id="greeting">
            {{ 'membership.welcomeTitle.hello' | translate }}
            {{ user.civility.firstname | firstLetterUppercase }} !
          </strong>
          @if (welcomeMessage) {
            <div [innerHTML]="welcomeMessage"></div>
          } @else {
            <div>{{ 'membership.welcomeMessage' | translate }}</div>
          }
        </section>
      }
    }
    <quorvane-steps [class.whole]="employeeId()" [steps]="steps()" [current]="step()" />
  `,
  styleUrl: './breadcrumb-membership.scss',
  host: { class: 'page-width' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BreadcrumbMembership {
  /** The employee whom an HR manager enrols; an enrolling employee needs none. */
  readonly employeeId = input('');
  /** Number of the step on screen. */
  readonly step = input.required<StepNumber>();

  private readonly enrolment = inject(Store).selectSignal(selectEnrolment);
  /** HTML, the company's own; empty when the text for all companies does. */
  protected readonly welcomeMessage = inject(LocalStorageService).getData('welcomeMessage');
  protected readonly user = computed(() => this.enrolment()?.user);
  private readonly trail = stepTrail();
  protected readonly steps = computed(() => this.trail(this.step(), this.employeeId()));
}
