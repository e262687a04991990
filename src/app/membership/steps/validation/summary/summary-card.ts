/*
 * Frames projected content under a translated heading, with a link for editing the matching step.
 * The link's address is computed from the step, the employee's login and the platform. The heading
 * is used twice, as the title and as hidden text in the link, so that screen readers can tell
 * apart links whose visible text is the same.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { type StepNumber, stepAddress } from '@app/records/enrolment/membership-steps';
import { readerWords } from '../../../step/reader-words';

/** A part of the summary, with the way back to the step where it is entered. */
@Component({
  selector: 'quorvane-summary-card',
  imports: [RouterLink, TranslatePipe],
  template: `
    <header class="card-head">
      <h2>{{ words(heading()) | translate }}</h2>
      <a class="btn btn-link" [routerLink]="address()">
        {{ 'membership.stepValidation.btn.edit' | translate }}
        <span class="visually-hidden">: {{ words(heading()) | translate }}</span>
      </a>
    </header>
    <div class="card-body"><ng-content /></div>
  `,
  styles: ':host { display: block; }',
  host: { class: 'card' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SummaryCard {
  readonly step = input.required<StepNumber>();
  /** The login of the enrolling employee. */
  readonly employeeId = input.required<string>();
  /** A translation key. */
  readonly heading = input.required<string>();

  /**
   * Taken once at creation, unlike the step and the login, which are signals that `address`
   * follows.
   */
  private readonly isHr = inject(PlatformService).isDrhPlatform();
  protected readonly words = readerWords();
  protected readonly address = computed(() =>
    stepAddress(this.step(), this.employeeId(), this.isHr),
  );
}
