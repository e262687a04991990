import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Page } from '@app/shell/page/page';
import { enrolmentStep } from '../../step/enrolment-step';

/** First step: the plan, and the family it covers. */
@Component({
  selector: 'quorvane-step-mutuelle',
  imports: [Page, TranslatePipe],
  template: `
    <quorvane-page [heading]="step.isHr ? '' : 'membership.stepTitle.mutuelle'">
      <div class="btn-row">
        <button type="button" class="btn btn-primary" (click)="step.open(2)">
          {{ 'membership.stepBank.submit' | translate }}
        </button>
      </div>
    </quorvane-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StepMutuelle {
  /** The employee whom an HR manager enrols. */
  readonly adherentLogin = input<string>();

  protected readonly step = enrolmentStep(this.adherentLogin);
}
