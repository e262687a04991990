import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** Ends a form whose fields have to be confirmed as right, with the button that sends it. */
@Component({
  selector: 'quorvane-step-confirmation',
  imports: [TranslatePipe],
  template: `
    <p>
      <span class="ring" role="status" [class.done]="done()">
        @if (done()) {
          <span class="im-check"></span>
          <span class="visually-hidden">{{ 'Vérifié' | translate }}</span>
        }
      </span>
      {{ 'membership.stepBeneficiary.validateForm' | translate }}
    </p>
    <button type="submit" class="btn" [class]="done() ? 'btn-secondary' : 'btn-primary'">
      {{ 'membership.stepBeneficiary.btn.validateForm' | translate }}
    </button>
  `,
  styleUrl: './step-confirmation.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StepConfirmation {
  /** What was confirmed is saved, and has not been changed since. */
  readonly done = input.required<boolean>();
}
