import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Page } from '@app/shell/page/page';
import { enrolmentStep } from '../../step/enrolment-step';

/** Third step: the partner and the children. */
@Component({
  selector: 'quorvane-step-beneficiary',
  imports: [Page, TranslatePipe],
  template: `
    <quorvane-page [heading]="step.isHr ? '' : 'membership.stepBeneficiary.title.beneficiaryInfos'">
      <div class="btn-row">
        <button type="button" class="btn btn-primary" (click)="step.open(4)">
          {{ 'membership.stepBank.submit' | translate }}
        </button>
      </div>
    </quorvane-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StepBeneficiary {
  /** The employee whom an HR manager enrols. */
  readonly adherentLogin = input<string>();

  protected readonly step = enrolmentStep(this.adherentLogin);
}
