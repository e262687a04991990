import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { Page } from '@app/shell/page/page';
import { SignatureChannelService } from '../../signature-channel/signature-channel-service';
import { enrolmentStep } from '../../step/enrolment-step';

/** Last step: everything to check, before it is signed. */
@Component({
  selector: 'quorvane-step-validation',
  imports: [Page, TranslatePipe],
  template: `
    <quorvane-page [heading]="step.isHr ? '' : 'membership.stepValidation.subtitle'">
      @if (!step.isHr) {
        <div class="btn-row">
          <button type="button" class="btn btn-primary" (click)="sign()">
            {{ 'membership.stepBank.submit' | translate }}
          </button>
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
  private readonly channels = inject(SignatureChannelService);
  private readonly router = inject(Router);

  protected async sign(): Promise<void> {
    const isReady = await this.channels.choose(this.step.login(), 'membership');
    if (isReady) await this.router.navigateByUrl('/espace-adhesion/yousign');
  }
}
