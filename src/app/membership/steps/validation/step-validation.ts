import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { Page } from '@app/shell/page/page';
import { enrolmentStep } from '../../step/enrolment-step';

/** Last step: everything to check, before it is signed. */
@Component({
  selector: 'quorvane-step-validation',
  imports: [Page, RouterLink, TranslatePipe],
  template: `
    <quorvane-page [heading]="step.isHr ? '' : 'membership.stepValidation.subtitle'">
      @if (!step.isHr) {
        <div class="btn-row">
          <a class="btn btn-primary" routerLink="/espace-adhesion/yousign">
            {{ 'membership.stepBank.submit' | translate }}
          </a>
        </div>
      }
    </quorvane-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StepValidation {
  /** The employee whom an HR manager enrols. */
  readonly adherentLogin = input<string>();

  protected readonly step = enrolmentStep(this.adherentLogin);
}
