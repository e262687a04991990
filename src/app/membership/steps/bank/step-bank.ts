import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Page } from '@app/shell/page/page';
import { enrolmentStep } from '../../step/enrolment-step';

/** Fourth step: the bank accounts. */
@Component({
  selector: 'quorvane-step-bank',
  imports: [Page, TranslatePipe],
  template: `
    <quorvane-page [heading]="step.isHr ? '' : 'membership.stepBank.title.refund'">
      <div class="btn-row">
        <button type="button" class="btn btn-primary" (click)="step.open(5)">
          {{ 'membership.stepBank.submit' | translate }}
        </button>
      </div>
    </quorvane-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StepBank {
  /** The employee whom an HR manager enrols. */
  readonly adherentLogin = input<string>();

  protected readonly step = enrolmentStep(this.adherentLogin);
}
