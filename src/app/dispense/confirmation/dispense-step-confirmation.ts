import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { DispenseStepConfirmationCancel } from './dispense-step-confirmation-cancel';
import { DispenseStepConfirmationSuccess } from './dispense-step-confirmation-success';

/** Where the signature of an exemption leads, whether it was given or not. */
@Component({
  selector: 'quorvane-dispense-step-confirmation',
  imports: [DispenseStepConfirmationCancel, DispenseStepConfirmationSuccess],
  template: `
    @if (isSigned()) {
      <quorvane-dispense-step-confirmation-success />
    } @else {
      <quorvane-dispense-step-confirmation-cancel />
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DispenseStepConfirmation {
  /** From the address: any number but 0 after a signature. */
  readonly isSuccess = input.required<string>();

  protected readonly isSigned = computed(() => !!parseInt(this.isSuccess(), 10));
}
