import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Page } from '@app/shell/page/page';
import { enrolmentStep } from '../../step/enrolment-step';

/** Second step: who the employee is. */
@Component({
  selector: 'quorvane-step-identity',
  imports: [Page, TranslatePipe],
  template: `
    <quorvane-page [heading]="step.isHr ? '' : 'membership.stepTitle.identity'">
      <div class="btn-row">
        <button type="button" class="btn btn-primary" (click)="step.open(3)">
          {{ 'membership.stepBank.submit' | translate }}
        </button>
      </div>
    </quorvane-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StepIdentity {
  /** The employee whom an HR manager enrols. */
  readonly adherentLogin = input<string>();

  protected readonly step = enrolmentStep(this.adherentLogin);
}
